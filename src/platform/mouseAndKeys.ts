// Phones need none of what `mouseAndKeys.web.ts` adds.
export {};
