/** A feature stands on those after it in the order of `.oxlintrc.json`, never on those before. */
const featureOf = (path = "") => /(?:^@|[\\/]src)[\\/]screens[\\/]([^\\/]+)[\\/]/.exec(path)?.[1];

/**
 * Reports imports that go up the order: the rule reads its one option as a list of feature names,
 * in which a smaller index stands higher.
 */
export const tower = {
  meta: { schema: [{ type: "array" }] },
  create(context) {
    const [order] = context.options;
    const feature = featureOf(context.filename);
    const own = order.indexOf(feature);
    if (own < 0)
      return {
        Program: (node) =>
          context.report({
            node,
            message: `${feature} needs a place in the order of house/tower.`,
          }),
      };
    // With the order a, b, c, a file of b may import from c but is reported for a. A path outside
    // the screens, or an export without a source, gives -1 and passes.
    const check = ({ source }) => {
      const other = order.indexOf(featureOf(source?.value));
      if (other < 0 || other >= own) return;
      const message = `${feature} stands below ${order[other]}. What both need belongs further down.`;
      context.report({ node: source, message });
    };
    return {
      ImportDeclaration: check,
      ImportExpression: check,
      ExportNamedDeclaration: check,
      ExportAllDeclaration: check,
    };
  },
};
