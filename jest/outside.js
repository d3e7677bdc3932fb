/**
 * The local platform's code runs outside the tests' sandboxes: each worker loads it once, and the
 * tests' fake timers don't stop it.
 */
module.exports = {
  process: (_source, path) => ({
    code: `module.exports = requireOutside(${JSON.stringify(path)});`,
  }),
};
