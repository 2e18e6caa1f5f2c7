/** A long code without signs of its own, in blocks that the eye can follow. */
export function readableCode(code: string) {
  const text = code.trim();
  return text.length > 6 && !/[\s\-_.:/]/.test(text) ? text.replace(/.{4}(?=.)/gs, '$& ') : text;
}
