/**
 * Jobs that must not overlap run one after the other (mutex). One that fails holds up no other.
 * @param first What is under way already.
 */
export function createQueue(first: Promise<unknown> = Promise.resolve()) {
  let last = first.catch(() => {});
  return <Result>(job: () => Promise<Result>) => {
    const turn = last.then(job);
    last = turn.catch(() => {});
    return turn;
  };
}
