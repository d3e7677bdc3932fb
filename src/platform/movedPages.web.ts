// Keeps the web pages on a screen that comes up again above others, such as a support chat with a text
// in it. React takes the screen out and puts it in again, which loads every frame in it anew.

/** Safari doesn't know `moveBefore` yet: there the pages still load anew. */
interface Parent extends Node {
  moveBefore?(node: Node, next: Node | null): void;
}

const { appendChild, insertBefore } = Node.prototype;

const isMovedPage = (parent: Parent, node: Node) =>
  !!parent.moveBefore &&
  parent.isConnected &&
  node.isConnected &&
  node instanceof Element &&
  !!node.querySelector("iframe");

Node.prototype.insertBefore = function move<Child extends Node>(
  this: Parent,
  node: Child,
  next: Node | null,
) {
  if (!isMovedPage(this, node)) return insertBefore.call(this, node, next) as Child;
  this.moveBefore?.(node, next);
  return node;
};

Node.prototype.appendChild = function move<Child extends Node>(this: Parent, node: Child) {
  return isMovedPage(this, node)
    ? this.insertBefore(node, null)
    : (appendChild.call(this, node) as Child);
};
