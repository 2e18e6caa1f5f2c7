/** A product's name without the number and the unit at its end, and these on their own: "شامبو الغار", "500 مل". */
export function nameAndSize(name: string): [name: string, size: string] {
  const [, words = name, size = ''] = /^(.*\S)\s+(\p{Nd}\S*(?:\s+\p{L}+)?)$/u.exec(name.trim()) ?? [];
  return [words, size];
}
