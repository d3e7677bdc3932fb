/** Where customers ask for their data. Each deployment sets its own address. */
export const supportEmail = process.env.EXPO_PUBLIC_SUPPORT_EMAIL || "support@zorvik.example";
