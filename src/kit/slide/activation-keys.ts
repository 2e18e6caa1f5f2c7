/** What a button that takes gestures only needs to be pressed by keyboard. A phone has an action for it. */
export const activationKeys = (_activate: () => void): object => ({});
