import type { ViewBase } from '@/zvframework/view/ViewBase';

/** Keeps a view as large as its content, so that columns leave the right space for it. */
export function hugContent(view: ViewBase): void {
  const content = view.nodeResource ?? view.children[0]!;
  const follow = (): unknown => view.setContentSize(content.width, content.height);
  content.on('size-changed', follow, view);
  follow();
}
