/** Base64 of a text whose every character stands for one byte. */
export function btoa(text = "") {
  if (/[^\0-\xff]/.test(text)) {
    throw new Error(
      "'btoa' failed: The string to be encoded contains characters outside of the Latin1 range.",
    );
  }
  return globalThis.btoa(text);
}

export function atob(text = "") {
  const trimmed = text.replace(/=+$/, "");
  if (trimmed.length % 4 === 1) {
    throw new Error("'atob' failed: The string to be decoded is not correctly encoded.");
  }
  const digits = trimmed.replace(/[^A-Za-z0-9+/]/g, "");
  // A digit left over holds no whole byte.
  const whole = digits.length % 4 === 1 ? digits.slice(0, -1) : digits;
  return globalThis.atob(whole.padEnd(Math.ceil(whole.length / 4) * 4, "="));
}
