/*
 * Draws the SDK's own dialogs on the engine canvas: pickers, prompts, the privacy question, a
 * document viewer and a short tip. The dialogs stand on a full-screen layer, which either closes
 * at a tap beside the dialog or swallows touches until a button is used. Those with buttons come
 * back when something else destroys them. The privacy question and the document viewer each keep
 * their layer in a module variable, so that at most one of a kind is open.
 */
import { engine } from '@/engine/engine';
import type { Label } from '@/engine/label';
import { Mask } from '@/engine/mask';
import { MAX_Z, type Node } from '@/engine/node';
import { ScrollView } from '@/engine/scrollView';
import { ZVConfig } from '../ZVConfig';
import { ZVTimer } from '../ZVTimer';
import { ZVTools } from '../ZVTools';
import { box, fill, write } from './paint';
import { isTouchEventClick, onTap, registerTouchHandler, takeTouches } from './touch';

export interface PickerEntry<T> {
  text: string;
  value: T;
}
/** Called for a button, which then closes its dialog unless this returns true. */
export type ButtonCallback = (() => unknown) | null | undefined;

export const SHADE = { color: 0x000000, alpha: 127 } as const;
const TITLE = 0x262626;
const TEXT = 0x606060;
const LINK = 0x2f6fc4;

/** A dark layer as large as the screen, over everything else. */
export function cover(name: string, zIndex = MAX_Z): Node {
  const root = box(engine.canvas, name, engine.canvas, zIndex);
  // box has also taken the canvas's own x and y as a place, so the layer is moved back to the
  // middle.
  root.setPosition(0, 0);
  fill(root, SHADE.color, SHADE.alpha);
  return root;
}

/** A list that scrolls up and down. Things in its content are placed from the upper left corner. */
export function scrollArea(parent: Node, place: { x?: number; y?: number; width: number; height: number }): ScrollView {
  const area = box(parent, 'list', place);
  area.addComponent(Mask);
  const view = area.addComponent(ScrollView).open(false, true);
  // The content starts as large as the visible part. Callers raise its height once they know what
  // they placed, and never set it lower than the list.
  view.content.setContentSize(place.width, place.height);
  return view;
}

const ROW = 44;

export function showPickerDialog<T>(title: string, entries: readonly PickerEntry<T>[], pick: (value: T) => void, keepOpen = false): void {
  const root = cover('picker');
  onTap(root, () => root.destroy());
  const height = Math.min(engine.height - 20, ZVTools.scaleInRange(entries.length, 8.5, 17.5, 430, 826));
  const dialog = box(root, 'dialog', { width: engine.width - 100, height });
  fill(dialog, 0xa7a7a7);
  // Without this a tap on the dialog would reach the layer below, which closes the picker.
  takeTouches(dialog);
  write(dialog, title, { y: height / 2 - 25, width: dialog.width - 10, height: 40, size: 40, overflow: 'shrink' });

  const list = scrollArea(dialog, { y: -height / 2 + (height - 50) / 2 + 5, width: dialog.width - 10, height: height - 50 });
  fill(list.node, 0x616161);
  for (const [i, { text, value }] of entries.entries()) {
    // Rows are placed by their middle: row 0 reaches from 0 to -40, row 1 from -44 to -84.
    const row = box(list.content, 'row', { x: list.node.width / 2, y: -20 - ROW * i, width: list.node.width, height: 40 });
    fill(row, 0x000000, 63);
    write(row, text, { width: row.width - 10, height: 20, lineHeight: 20, align: 'left', overflow: 'shrink' });
    const choose = () => {
      pick(value);
      if (!keepOpen) root.destroy();
    };
    // Lets touches through so that the list can scroll; a finger lifted more than 20 units away
    // chooses nothing.
    onTap(row, choose, false);
  }
  list.content.height = Math.max(list.node.height, ROW * entries.length);
}

/** Size below which a text doesn't shrink to fit its place. */
const SMALLEST_FONT = 12;
function writeToFit(
  parent: Node,
  text: string,
  { height, size, ...look }: { y: number; width: number; height: number; size: number; color: number },
): void {
  // No height is passed on, so the node's height is that of the wrapped text. The loop compares it
  // with the room there is and lowers the size by one each time.
  const label = write(parent, text, { ...look, size, overflow: 'wrap' });
  for (let smaller = size; label.node.height > height && smaller > SMALLEST_FONT; smaller--) label.fontSize = smaller - 1;
}

/** Shows a question that only its buttons close: if a change of scene removes it, it comes back. */
export function showPromptDialog(title: string, content: string, captions: readonly string[], callbacks: readonly ButtonCallback[]): void {
  const root = cover('prompt');
  takeTouches(root);
  const dialog = box(root, 'dialog', { width: 460, height: 320 });
  fill(dialog, 0xffffff, 255, 'bg_01');
  write(dialog, title || '标题', { y: 115, width: 420, height: 40, size: 32, color: TITLE, overflow: 'shrink' });
  writeToFit(dialog, content || '内容', { y: 5, width: 410, height: 160, size: 24, color: TEXT });
  const close = closesByButton(root, () => showPromptDialog(title, content, captions, callbacks));
  addButtons(dialog, -110, captions, callbacks, close);
}

/**
 * Returns the one way to close the layer for good. Any other destruction calls `again` after a
 * delay, which builds a new dialog with a flag of its own.
 */
function closesByButton(root: Node, again: () => void): () => void {
  let closed = false;
  root.on('destroyed', () => {
    if (!closed) ZVTimer.callLater(0.1, again);
  });
  return () => {
    // Set before destroy, because the destroyed handler reads it.
    closed = true;
    root.destroy();
  };
}

function addButtons(dialog: Node, y: number, captions: readonly string[], callbacks: readonly ButtonCallback[], close: () => void): void {
  const width = 160;
  const gap = 30;
  // Two captions take 350, so left is -175 and the middles of the buttons are at -95 and 95.
  const left = -(width * captions.length + gap * (captions.length - 1)) / 2;
  for (const [i, caption] of captions.entries()) {
    const button = box(dialog, 'button', { x: left + width * (i + 0.5) + gap * i, y, width, height: 56 });
    fill(button, 0xffffff, 255, 'btn_01');
    write(button, caption || `按钮${i + 1}`, { width: 150, height: 46, size: 30, overflow: 'shrink' });
    registerTouchHandler(button, (touch) => {
      // A moving finger changes nothing, so the button stays enlarged until the touch ends or is
      // cancelled.
      if (touch.bMove) return;
      button.scale = touch.bBegin ? 1.1 : 1;
      if (isTouchEventClick(touch) && callbacks[i]?.() !== true) close();
    });
  }
}

let privacy: Node | null = null;
/** A summary of the documents. */
const privacyText = (): string => {
  const email = ZVConfig.getText('s_sdk_support_email');
  const lines = [
    '中的所有条款，包括',
    '　　1. 为了让您有良好的游戏体验，我们会在相应的场景中收集必要的个人信息；',
    '　　2. 我们会用技术和管理措施保护您的个人信息；',
    '　　3. 在您授权之后，我们会收集以下信息：',
    '设备信息：设备标识符、MAC、型号、品牌、应用包名、应用版本、IP地址、屏幕分辨率和像素密度',
    '网络信息：网络的连接状态、接入方式和类型、IP地址',
    '使用信息：广告的展示、点击和下载',
  ];
  return [...lines, ...(email ? [`　　如果您对隐私政策有疑问，请写信到 ${email}`] : [])].join('\n');
};
/** Asks the player to agree to the documents, which open when their name is tapped. Only one such dialog is shown at a time. */
export function showPrivacyDialog(
  title: string,
  documents: readonly { name: string; url: string }[],
  captions: readonly string[],
  callbacks: readonly ButtonCallback[],
): void {
  // The variable isn't cleared on closing. isValid tells whether the dialog still stands, so it
  // can return after a change of scene.
  if (privacy?.isValid) return;
  const root = cover('privacy');
  privacy = root;
  takeTouches(root);
  const dialog = box(root, 'dialog', { width: 480, height: 480 });
  fill(dialog, 0xffffff, 255, 'bg_01');
  write(dialog, title || '标题', { y: 200, width: 440, height: 40, size: 32, color: TITLE, overflow: 'shrink' });

  const list = scrollArea(dialog, { y: 20, width: 420, height: 310 });
  let top = 0;
  const add = (text: string, color: number, lineHeight = 26): Label => {
    const label = write(list.content, text, { y: top, width: 420, size: 18, lineHeight, color, align: 'left', overflow: 'wrap' });
    // With the anchor in the upper left corner, top is the label's upper edge; a label 44 high
    // moves the next one down by 48.
    label.node.setAnchorPoint(0, 1);
    top -= label.node.height + 4;
    return label;
  };
  add('感谢您对本公司游戏的支持，在体验我们的游戏前，请仔细阅读开发商的', TEXT);
  for (const { name, url } of documents) {
    const { node } = add(`《${name}》`, LINK, 44);
    onTap(node, () => showWebView(name, url), false);
  }
  add(privacyText(), TEXT);
  list.content.height = Math.max(list.node.height, -top);

  const close = closesByButton(root, () => showPrivacyDialog(title, documents, captions, callbacks));
  addButtons(dialog, -190, captions, callbacks, close);
}

let webView: Node | null = null;
export function closeWebView(): void {
  webView?.destroy();
  webView = null;
}
/**
 * Takes the policyText field of a JSON object, or an empty text if the field is missing. A body
 * that isn't JSON is shown as it came.
 */
const policyText = (body: string): string => {
  try {
    return String((JSON.parse(body) as { policyText?: string }).policyText ?? '');
  } catch {
    return body;
  }
};
/** Shows a document from the network as plain text. */
export function showWebView(title: string, url: string): void {
  closeWebView();
  const root = cover('webView');
  webView = root;
  onTap(root, closeWebView);
  const { width, height } = engine.canvas;
  // A canvas of 640 by 1136 gives a dialog of 500 by 800, since 0.8 of its sides, 512 and 908.8,
  // is over both limits.
  const [widest, highest] = width <= height ? [500, 800] : [800, 500];
  const dialog = box(root, 'dialog', { width: Math.min(0.8 * width, widest), height: Math.min(0.8 * height, highest) });
  fill(dialog, 0xffffff, 255, 'bg_01');
  takeTouches(dialog);
  write(dialog, title, { y: dialog.height / 2 - 40, width: dialog.width - 10, height: 40, size: 32, color: TITLE, overflow: 'shrink' });
  const list = scrollArea(dialog, { y: -20, width: dialog.width - 50, height: dialog.height - 80 });
  ZVTools.httpGet({
    url,
    timeoutMillisecond: 5000,
    success: (body) => {
      // The reply can come after the player has closed the document, when there is no list left to
      // fill.
      if (!root.isValid) return;
      const text = write(list.content, '', { width: list.node.width, size: 18, lineHeight: 26, color: 0x000000, align: 'left', overflow: 'wrap' });
      text.node.setAnchorPoint(0, 1);
      text.string = policyText(body);
      list.content.height = Math.max(list.node.height, text.node.height);
    },
    // The dialog stays open with just its title.
    fail: (reason) => console.warn('showWebView', reason),
  });
}

/**
 * Returns the outer box, not the label, so that a caller who destroys it removes the text too.
 */
export function showMsgTip(text: string): Node {
  const { width, height } = engine.canvas;
  return write(box(engine.canvas, 'msgTip', { y: height / 4, width, height: 20 }, MAX_Z), text, { width, overflow: 'wrap' }).node.parent!;
}
