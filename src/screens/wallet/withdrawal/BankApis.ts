import { listOf } from "@/core/api/answers";
import { request } from "@/core/api/request";

/** A bank that money can go to. What else the server sends of it goes back unchanged. */
export interface UserBank {
  slug: string;
  name?: string | null;
  /** The person's own there. */
  account_number?: string | null;
}

export const BankApis = {
  list: async (signal?: AbortSignal) =>
    listOf<UserBank>((await request.get<{ data: unknown }>("/api/v1/user/banks", { signal })).data),
  update: (bank: UserBank) => request.post("/api/v1/user/banks/update", bank, { isUnread: true }),
};
