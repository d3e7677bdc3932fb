const moves = new Set(["goBack", "pop", "popTo", "popToTop", "replace"]);
const message =
  "It closes whatever is on top by then. Use useOwnScreen(), or call it right in a button's onPress.";

const isNavigation = (node) =>
  /(?:^navigation|Navigation|^navigationRef|^StackActions|^CommonActions)$/.test(
    node?.name ?? node?.property?.name ?? node?.callee?.name ?? "",
  );

/** Whether it runs during the press: it is the handler, or stands in one without an `await`. */
function isInPress(node) {
  let handler = node;
  while (handler.parent && !/Function|JSXExpressionContainer/.test(handler.type))
    handler = handler.parent;
  if (handler.async) return false;
  if (handler.type !== "JSXExpressionContainer") handler = handler.parent;
  return handler.parent?.type === "JSXAttribute" && /^on\w*Press$/.test(handler.parent.name.name);
}

/** Whether a screen moves only itself, and not one that has opened above it meanwhile. */
export const ownScreen = {
  create: (context) => ({
    VariableDeclarator({ id, init }) {
      if (id.type === "Identifier" && isNavigation(init) && !isNavigation(id))
        context.report({
          node: id,
          message: "Call it navigation, for the linter goes by its name.",
        });
    },
    MemberExpression(node) {
      if (moves.has(node.property.name) && isNavigation(node.object) && !isInPress(node))
        context.report({ node, message });
    },
    ObjectPattern({ properties, parent }) {
      // Of a variable, or inside the params of a screen.
      if (!isNavigation(parent.type === "Property" ? parent.key : parent.init)) return;
      for (const node of properties)
        if (moves.has(node.key?.name)) context.report({ node, message });
    },
  }),
};
