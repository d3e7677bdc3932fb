/**
 * Moves a test's date by some milliseconds, so that shops are open whenever the tests run.
 * It also runs inside pages, so it uses nothing from outside.
 */
export function shiftDate(scope: { Date: DateConstructor }, ms: number) {
  const { Date } = scope;
  const now = () => Date.now() + ms;
  scope.Date = new Proxy(Date, {
    construct: (target, parts, self) =>
      Reflect.construct(target, parts.length ? parts : [now()], self),
    get: (target, key) => (key === "now" ? now : Reflect.get(target, key)),
  });
}
