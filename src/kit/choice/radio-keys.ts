/** What a radio group needs to be used by keyboard. A phone moves and chooses by itself. */
export const radioKeys: object = {};
