/** The first `length` characters of a text. Half an emoji at the end would make URL encoding throw. */
export const cutText = (text: string, length: number): string =>
  text.slice(0, length).replace(/[\uD800-\uDBFF]$/, '');
