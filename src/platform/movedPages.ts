// Phones keep the pages that `movedPages.web.ts` keeps.
export {};
