import type { Node } from '@/engine/node';

/** The screen edges that a node keeps its distance to when the screen is larger than the design: Left, Right, Top, Bottom. */
export type Anchor = 'LLT' | 'LL' | 'LLB' | 'LRT' | 'LR' | 'LRB' | 'LT' | 'LB';

/** What a view gets for a named node of its prefab. */
export interface Binding {
  /** The field of the view. */
  field: string;
  /** The node itself, one of its components, or a view that lives in it. */
  part: object;
  anchor?: Anchor;
  /** A button: the view's `onTouch` + field hears its touches. */
  touchable?: boolean;
  /** What else of it the view answers for, by names of its own. */
  lends?: object;
}

const bindings = new WeakMap<Node, Binding>();
const anchors = new WeakMap<Node, Anchor>();

/** Lets a node keep its distance to an edge of the screen, whether it has a name or not. */
export const keepTo = (node: Node, anchor: Anchor): unknown => anchors.set(node, anchor);
export const anchorOf = (node: Node): Anchor | undefined => anchors.get(node);

/** Names a node of a prefab, so that a view finds it again as a field. */
export function bind(node: Node, binding: Binding): void {
  node.name = `CC_${binding.anchor ? `${binding.anchor}_` : ''}${binding.field}`;
  bindings.set(node, binding);
  if (binding.anchor) keepTo(node, binding.anchor);
}

/** Takes a part away from its view: from now on only its holder finds it. */
export const unbind = (node: Node): boolean => bindings.delete(node);

export const bindingOf = (node: Node): Binding | undefined => bindings.get(node);

/** `buttonClose` calls `onTouchButtonClose`. */
export const handlerName = (field: string): string => `onTouch${field.charAt(0).toUpperCase()}${field.slice(1)}`;
