/** Remembers the last result of a pure function for as long as its inputs stay the same. */
export function derive<Inputs extends unknown[], Result>(
  compute: (...inputs: Inputs) => Result,
): (...inputs: Inputs) => Result {
  let last: { inputs: Inputs; result: Result } | undefined;
  return (...inputs) => {
    if (!last?.inputs.every((input, index) => Object.is(input, inputs[index]))) {
      last = { inputs, result: compute(...inputs) };
    }
    return last.result;
  };
}
