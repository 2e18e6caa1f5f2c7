const isSameList = (one: unknown, other: unknown): boolean =>
  Array.isArray(one) &&
  Array.isArray(other) &&
  one.length === other.length &&
  one.every((item, index) => Object.is(item, other[index]));

/**
 * Remembers the last result of a pure function for as long as its inputs stay the same. A list that comes out as it was
 * stays the same list, so what is derived from it or draws it has nothing to do.
 */
export function derive<Inputs extends unknown[], Result>(
  compute: (...inputs: Inputs) => Result,
): (...inputs: Inputs) => Result {
  let last: { inputs: Inputs; result: Result } | undefined;
  return (...inputs) => {
    if (!last?.inputs.every((input, index) => Object.is(input, inputs[index]))) {
      const result = compute(...inputs);
      last = { inputs, result: last && isSameList(last.result, result) ? last.result : result };
    }
    return last.result;
  };
}
