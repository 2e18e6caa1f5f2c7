const NAME = 'DraftProblem';

/** A failure whose message is written for the captain: the edited data breaks a rule. */
export function draftProblem(message: string) {
  const problem = new Error(message);
  problem.name = NAME;
  return problem;
}

/** What a failed save says. Messages of other failures are technical and never shown. */
export function draftErrorMessage(error: unknown, fallback: string) {
  const message = error instanceof Error && error.name === NAME ? error.message : '';
  return message || fallback;
}
