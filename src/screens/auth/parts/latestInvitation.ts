/** The code of the friend whose link came last, also while the registration is under way. */
export const latestInvitation = { code: "" };
