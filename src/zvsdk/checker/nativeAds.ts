import { engine } from '@/engine/engine';
import { MAX_Z, type Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { box, fill, write } from './paint';
import { onTap, takeTouches } from './touch';

/** Data that a platform delivers for an ad that the SDK draws. Only texts and pictures are shown, never markup. */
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
  /** `byUser`: whether the player closed it. */
  onClose?(byUser: boolean): void;
}
/** Parts of the screen, 0 to 1. x 0 and y 0 is the lower left corner. */
export interface NativeStyle {
  x: number;
  y: number;
  width: number;
  height: number;
}
export type NativeKind = 'banner' | 'embedded' | 'inter';

interface Place {
  x?: number;
  y?: number;
  width: number;
  height: number;
}

/** Side of the area round the small close button that takes a finger. */
const FINGER = 44;
const BLACK = 0x262626;
const shown = new Map<NativeKind, { root: Node; request: NativeRequest }>();

export function closeNative(kind: NativeKind, byUser = false): void {
  const view = shown.get(kind);
  if (!view) return;
  shown.delete(kind);
  view.root.destroy();
  view.request.onClose?.(byUser);
}

/** Shows an ad, unless one of its kind is on the screen. */
function open(kind: NativeKind, request: NativeRequest, place: Place, draw: (root: Node, data: NationData) => void): void {
  if (shown.get(kind)?.root.isValid) {
    console.warn(`已经有 ${kind} 正在展示中`);
    request.onError?.(`已经有 ${kind} 正在展示中`);
    return;
  }
  const root = box(engine.canvas, `native-${kind}`, place, MAX_Z - 10);
  shown.set(kind, { root, request });
  draw(root, request.nationData ?? {});
  request.onShow?.();
}
/** Turns a place from 0 to 1 into one on the screen, so that the ad never reaches beyond the edges. */
const placed = ({ x, y }: { x: number; y: number }, width: number, height: number): Place => {
  const { width: W, height: H } = engine.canvas;
  return { x: (W - width) * (x - 0.5), y: (H - height) * (y - 0.5), width, height };
};

/** Adds a picture, which fills its parent unless it has a place. It stays empty without an address, or if it can't be loaded. */
function picture(parent: Node, address: string | undefined, place: Place = { width: parent.width, height: parent.height }): void {
  if (!address) return;
  const sprite = box(parent, 'picture', place).addComponent(Sprite);
  sprite.sizeMode = 'custom';
  sprite.loadSpriteFrame(address);
}
function action(parent: Node, { targetTitle }: NationData, place: Place): Node {
  const button = box(parent, 'action', place);
  fill(button, 0xffffff, 255, 'btn_01');
  write(button, targetTitle || '点击查看', { width: place.width - 16, height: place.height, size: place.height * 0.45, overflow: 'shrink' });
  return button;
}
/** Adds a close button in the upper right corner, and in the lower one a note that this is an ad. */
function marks(ad: Node, kind: NativeKind): void {
  const { width, height } = ad;
  const tag = box(ad, 'tag', { x: width / 2 - 22, y: -height / 2 + 12, width: 44, height: 24 });
  fill(tag, 0xffffff, 255, 'native_adv_tag');
  const close = box(ad, 'close', { x: (width - FINGER) / 2, y: (height - FINGER) / 2, width: FINGER, height: FINGER });
  fill(box(close, 'mark', { x: 10, y: 10, width: 24, height: 24 }), 0xffffff, 255, 'native_adv_close');
  onTap(close, () => closeNative(kind, true));
}

export function showNativeEmbedded(request: NativeRequest, style: NativeStyle): void {
  const { width: W, height: H } = engine.canvas;
  open('embedded', request, placed(style, W * style.width, H * style.height), (root, { url, icon }) => {
    fill(root, 0xffffff);
    onTap(root, () => request.onClick?.());
    picture(root, url || icon);
    marks(root, 'embedded');
  });
}

/** A banner with the picture in the middle, the advertiser on its left and the text on its right. `width`: as a part of the screen's shorter side. */
export function showNativeBanner(request: NativeRequest, style: Omit<NativeStyle, 'height'>): void {
  const width = Math.min(engine.canvas.width, engine.canvas.height) * style.width;
  const height = width / 3.5;
  open('banner', request, placed(style, width, height), (root, data) => {
    fill(root, 0xffffff);
    onTap(root, () => request.onClick?.());
    const middle = (height / 9) * 16;
    picture(root, data.url, { width: middle, height });
    const side = (width - middle) / 2;
    const x = (middle + side) / 2;
    const icon = 0.6 * Math.min(height, side);
    picture(root, data.icon, { x: -x, y: icon * 0.2, width: icon, height: icon });
    action(root, data, { x: -x, y: -icon * 0.55, width: side * 0.9, height: icon * 0.4 });
    const text = { x, width: 0.85 * side, color: BLACK, align: 'left', overflow: 'clamp' } as const;
    write(root, data.title ?? '', { ...text, y: height * 0.2, height: height * 0.34, size: height * 0.11 });
    write(root, data.desc ?? '', { ...text, y: -height * 0.13, height: height * 0.3, size: height * 0.09 });
    marks(root, 'banner');
  });
}

/** An ad over the darkened game. Only its picture and its button can be clicked. */
export function showNativeInter(request: NativeRequest): void {
  const { width: W, height: H } = engine.canvas;
  open('inter', request, { width: W, height: H }, (root, data) => {
    fill(root, 0x000000, 127);
    takeTouches(root);
    const side = 0.86 * Math.min(W, H);
    const ad = box(root, 'ad', { y: side * 0.12, width: side, height: (side * 9) / 16 });
    fill(ad, 0xffffff);
    onTap(ad, () => request.onClick?.());
    picture(ad, data.url);
    picture(ad, data.icon, { x: -side * 0.41, y: ad.height / 2 - side * 0.09, width: side / 7, height: side / 7 });
    marks(ad, 'inter');
    write(root, data.desc || data.title || '', { y: ad.y - ad.height / 2 - 28, width: side, height: 36, size: 24, overflow: 'shrink' });
    onTap(action(root, data, { y: ad.y - ad.height / 2 - 84, width: side / 2.5, height: side / 8 }), () => request.onClick?.());
  });
}
