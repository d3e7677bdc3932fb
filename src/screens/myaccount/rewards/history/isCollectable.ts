const over = ["claimed", "expired"];

/** Whether a store still hands the item out. The server may write its status in any case. */
export const isCollectable = (status: string | null | undefined) =>
  !over.includes(status?.toLowerCase() ?? "");
