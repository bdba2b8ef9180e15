import { engine } from '@/engine/engine';
import { MAX_Z, type Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { box, fill, write } from './paint';
import { onTap } from './touch';

/** What a platform delivers for an ad that others draw. Only texts and pictures are shown, never markup. */
export interface NationData {
  title?: string;
  desc?: string;
  icon?: string;
  url?: string;
  targetTitle?: string;
}
export interface NativeRequest {
  nationData?: NationData;
  onShow?(): void;
  onError?(text: string): void;
  onClick?(): void;
  /** True when the player closed it. */
  onClose?(byUser: boolean): void;
}
/** Shares of the screen; 0 and 0 is the lower left corner. */
export interface NativeStyle {
  x: number;
  y: number;
  width: number;
  height: number;
}
export type NativeKind = 'banner' | 'embedded' | 'inter';

const shown = new Map<NativeKind, { root: Node; request: NativeRequest }>();

export function closeNative(kind: NativeKind, byUser = false): void {
  const view = shown.get(kind);
  if (!view) return;
  shown.delete(kind);
  view.root.destroy();
  view.request.onClose?.(byUser);
}

/** One of each kind at a time. */
export function showNative(kind: NativeKind, request: NativeRequest, style: NativeStyle): void {
  if (shown.get(kind)?.root.isValid) {
    console.warn(`已经有 ${kind} 正在展示中`);
    request.onError?.(`已经有 ${kind} 正在展示中`);
    return;
  }
  const { width: W, height: H } = engine.canvas;
  const [width, height] = [W * style.width, H * style.height];
  const root = box(
    engine.canvas,
    `native-${kind}`,
    { x: (W - width) * (style.x - 0.5), y: (H - height) * (style.y - 0.5), width, height },
    MAX_Z - 10,
  );
  shown.set(kind, { root, request });
  fill(root, 0xffffff);
  onTap(root, () => request.onClick?.());
  const { url, icon, title = '', targetTitle = '' } = request.nationData ?? {};
  const picture = url || icon;
  if (picture) {
    const sprite = box(root, 'picture', { width, height }).addComponent(Sprite);
    sprite.sizeMode = 'custom';
    sprite.loadSpriteFrame(picture);
  }
  if (kind !== 'embedded') {
    const size = Math.max(14, Math.min(28, height / 4));
    write(root, title, { y: -height / 2 + 40, width: width - 60, height: size * 1.4, size, color: 0x262626, overflow: 'shrink' });
    write(root, targetTitle, { y: -height / 2 + 16, width: width - 60, height: size * 1.2, size: size * 0.8, color: 0x2f6fc4, overflow: 'shrink' });
  }
  const close = box(root, 'close', { x: width / 2 - 12, y: height / 2 - 12, width: 24, height: 24 });
  fill(close, 0xffffff, 255, 'native_adv_close');
  onTap(close, () => closeNative(kind, true));
  const tag = box(root, 'tag', { x: width / 2 - 22, y: -height / 2 + 12, width: 44, height: 24 });
  fill(tag, 0xffffff, 255, 'native_adv_tag');
  request.onShow?.();
}
