import type { Node } from '@/engine/node';
import { bindingOf, unbind } from '@/zvframework/view/binding';
import type { Piece } from './piece';

/** Builds a piece whose named parts belong to a component, and not to the view. Returns these parts by their names. */
export function partsOf<B>(inner: Piece<B>): B & { node: Node } {
  const node = inner.build();
  const parts: Record<string, object> = { node };
  node.walk((one) => {
    const binding = bindingOf(one);
    if (!binding) return;
    parts[binding.field] = binding.part;
    unbind(one);
  });
  return parts as B & { node: Node };
}
