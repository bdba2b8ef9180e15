import type { Node } from '@/engine/node';

/** The edges to which a node keeps its distance if the screen is larger than the design: Left, Right, Top, Bottom. */
export type Anchor = 'LLT' | 'LL' | 'LLB' | 'LRT' | 'LR' | 'LRB' | 'LT' | 'LB';

/** Connects a named node of a prefab with its view. */
export interface Binding {
  /** The field of the view. */
  field: string;
  /** The node itself, one of its components, or a view that lives in it. */
  part: object;
  anchor?: Anchor;
  /** Whether the part is a button. Its touches call `onTouch…` of the view, with the field's name. */
  touchable?: boolean;
  /** An object whose fields and functions are also available on the view. */
  lends?: object;
}

const bindings = new WeakMap<Node, Binding>();
const anchors = new WeakMap<Node, Anchor>();

/** Makes a node keep its distance to an edge of the screen. The node needs no name. */
export const keepTo = (node: Node, anchor: Anchor): unknown => anchors.set(node, anchor);
export const anchorOf = (node: Node): Anchor | undefined => anchors.get(node);

/** Names a node of a prefab, so that a view finds it again as a field. */
export function bind(node: Node, binding: Binding): void {
  node.name = `CC_${binding.anchor ? `${binding.anchor}_` : ''}${binding.field}`;
  bindings.set(node, binding);
  if (binding.anchor) keepTo(node, binding.anchor);
}

/** Removes a part from its view: then only the code that holds the node can find it. */
export const unbind = (node: Node): boolean => bindings.delete(node);

export const bindingOf = (node: Node): Binding | undefined => bindings.get(node);

/** Returns the name of a handler: `buttonClose` calls `onTouchButtonClose`. */
export const handlerName = (field: string): string => `onTouch${field.charAt(0).toUpperCase()}${field.slice(1)}`;
