import type { ViewBase } from '@/zvframework/view/ViewBase';

/** A view in a column takes as much room as what it shows. */
export function hugContent(view: ViewBase): void {
  const content = view.nodeResource ?? view.children[0]!;
  const follow = (): unknown => view.setContentSize(content.width, content.height);
  content.on('size-changed', follow, view);
  follow();
}
