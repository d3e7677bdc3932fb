import { links } from "./links.web";

/** Whose record it is, if anybody's. */
function ownerOf(record: string | null): unknown {
  try {
    return (JSON.parse(record ?? "null") as { id?: unknown } | null)?.id;
  } catch {
    return undefined;
  }
}

// Somebody has signed out in another tab. This one still shows what is theirs, and would act for them.
window.addEventListener("storage", ({ key, oldValue, newValue }) => {
  if (key !== "userInfo" || !oldValue || ownerOf(oldValue) === ownerOf(newValue)) return;
  links.forgetOpening();
  // The back key would find the former page again behind a new address.
  location.reload();
});
