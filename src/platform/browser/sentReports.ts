interface SentReport {
  to: "analytics" | "ads" | "crashes";
  name: string;
  data?: unknown;
}

declare global {
  var sentReports: SentReport[];
}

/** A browser reports to nobody: what would have been sent is kept here, for tests to read. */
export const sentReports: SentReport[] = (globalThis.sentReports = []);
