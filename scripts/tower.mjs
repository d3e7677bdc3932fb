/** A feature stands on those after it in the order of `.oxlintrc.json`, never on those before. */
const featureOf = (path = "") => /(?:^@|\/src)\/screens\/([^/]+)\//.exec(path)?.[1];

export const tower = {
  meta: { schema: [{ type: "array" }] },
  create(context) {
    const [order] = context.options;
    const own = order.indexOf(featureOf(context.filename));
    const check = ({ source }) => {
      const other = order.indexOf(featureOf(source?.value));
      if (other < 0 || other >= own) return;
      const message = `${order[own]} stands below ${order[other]}. What both need belongs further down.`;
      context.report({ node: source, message });
    };
    return { ImportDeclaration: check, ImportExpression: check, ExportNamedDeclaration: check };
  },
};
