/**
 * The guard for questions in a race, such as one for each move of a map: only the latest one's answer
 * counts. `const isLatest = race.enter(); const answer = await ask(); if (!isLatest()) return;`
 */
export function createRace() {
  let latest = 0;
  return {
    enter() {
      const own = ++latest;
      return () => own === latest;
    },
  };
}
