/** Turns Arabic-Indic and Persian digits into ASCII digits; nothing else changes. */
export const ascii = (text: string): string =>
  // The low four bits of both rows of digits are their values.
  text.replace(/[\u0660-\u0669\u06f0-\u06f9]/g, (digit) => String(digit.charCodeAt(0) & 0xf));
