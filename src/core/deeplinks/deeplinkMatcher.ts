/** A query key without a value stands for true. */
type LinkParams = Record<string, string | true>;

type Placeholder<Path> = Path extends `${infer Head}/${infer Rest}`
  ? Placeholder<Head> | Placeholder<Rest>
  : Path extends `:${infer Name}`
    ? Name
    : never;

type Handler<Path> = (
  link: string,
  params: LinkParams & Record<Placeholder<Path>, string>,
) => unknown;

export interface LinkRoute<Path extends string = string> {
  /** Segments beginning with ":" match any text, and name it. */
  path: Path;
  handler: Handler<Path>;
}

const segmentsOf = (path: string) => path.split("/").filter(Boolean);
const isPlaceholder = (segment: string) => segment.startsWith(":");

function paramsOf(query = ""): LinkParams {
  const pairs = query
    .split("&")
    .filter(Boolean)
    .map((pair) => pair.split("=", 2));
  return Object.fromEntries(pairs.map(([key, value]) => [key, value || true]));
}

/** Literal segments count more than placeholders, and the earlier the more. */
const scoreOf = (pattern: string[]) =>
  pattern.reduce(
    (score, segment, index) =>
      score + (isPlaceholder(segment) ? 1 : (pattern.length - index) * 100),
    0,
  );

/** The route that fits the link best, with the link's params as they are written. */
function matchRoute(link: string, routes: LinkRoute[]) {
  const [path = "", query] = link.split("?");
  const segments = segmentsOf(path);
  const candidates = routes
    .map((route) => ({ route, pattern: segmentsOf(route.path) }))
    .filter(
      ({ pattern }) =>
        pattern.length === segments.length &&
        pattern.every((segment, index) => isPlaceholder(segment) || segment === segments[index]),
    )
    .sort((one, other) => scoreOf(other.pattern) - scoreOf(one.pattern));

  const [best] = candidates;
  if (!best) return undefined;
  if (candidates.length > 1) console.warn("Several routes fit", best.route.path);
  const named = best.pattern.flatMap((segment, index) =>
    isPlaceholder(segment) ? [[segment.slice(1), segments[index]]] : [],
  );
  return {
    route: best.route,
    params: { ...paramsOf(query), ...Object.fromEntries(named) } as LinkParams,
  };
}

function decode(value: string | true) {
  try {
    return value === true ? value : decodeURIComponent(value);
  } catch {
    return value; // A "%" that stands for itself.
  }
}

/** Inside an address they would lead a request elsewhere. */
const refused = new Set<unknown>([".", ".."]);

export function deeplinkMatcher() {
  const routes: LinkRoute[] = [];
  return {
    add<Path extends string>(path: Path, handler: Handler<Path>) {
      routes.push({ path, handler: handler as LinkRoute["handler"] });
    },

    /** Does what the link asks for, if anything. */
    evaluate(link: string): unknown {
      const match = matchRoute(link, routes);
      if (!match) return undefined;
      const entries = Object.entries(match.params);
      const params = Object.fromEntries(entries.map(([name, value]) => [name, decode(value)]));
      if (Object.values(params).some((value) => refused.has(value))) return undefined;
      return match.route.handler(link, params);
    },
  };
}
