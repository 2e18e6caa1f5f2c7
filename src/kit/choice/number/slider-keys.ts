/** What a slider needs to be moved by keyboard. A phone has actions for it. */
export const sliderKeys = (_step: (by: 1 | -1) => void): object => ({});
