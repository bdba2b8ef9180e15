import { EDIT, EditBox } from '@/engine/editBox';
import { engine } from '@/engine/engine';
import { Label } from '@/engine/label';
import { MAX_Z, Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { ZVTimer } from '../ZVTimer';
import * as dialogs from './dialogs';
import { type ItemRecord, MCItem } from './MCItem';
import { closeNative, showNativeBanner, showNativeEmbedded, showNativeInter } from './nativeAds';
import { box, fill, write } from './paint';
import { isTouchEventClick, onTap, registerTouchHandler, takeTouches } from './touch';

const GREY = 0xc8c8c8;
const GAP = 4;
const MARGIN = 10;

/** Draws what testers see: the panel with its items, marks on the screen, and the maker's mark. */
export class MCPanelCreator {
  readonly showPickerDialog = dialogs.showPickerDialog;
  readonly showPromptDialog = dialogs.showPromptDialog;
  readonly showPrivacyDialog = dialogs.showPrivacyDialog;
  readonly showWebView = dialogs.showWebView;
  readonly closeWebView = dialogs.closeWebView;
  readonly showNativeBanner = showNativeBanner;
  readonly showNativeEmbedded = showNativeEmbedded;
  readonly showNativeInter = showNativeInter;
  readonly closeNative = closeNative;
  private nodePanel: Node | null = null;
  private nodeContainer: Node | null = null;
  private items: MCItem[] = [];
  private readonly nodeReferenceRects = new Map<string, Node>();
  private translucentView: Node | null = null;

  // ——— the panel

  show(records: readonly ItemRecord[]): void {
    this.close();
    const panel = box(engine.canvas, 'checker', engine.canvas, MAX_Z);
    panel.setPosition(0, 0);
    fill(panel, 0x000000, 191);
    takeTouches(panel);
    this.nodePanel = panel;
    this.nodeContainer = dialogs.scrollArea(panel, { width: panel.width, height: panel.height }).content;
    this.items = records.map((record) => this.createItemByData(record));
    this.doLayout();
  }
  close(): void {
    this.nodePanel?.destroy();
    this.nodePanel = null;
    this.nodeContainer = null;
    this.items = [];
  }

  private createItemByData(record: ItemRecord): MCItem {
    const item = new MCItem().initByData(record);
    const container = this.nodeContainer!;
    if (item.type === 'newLine') {
      item.width = container.width - 2 * MARGIN;
      item.height = 20;
      return item;
    }
    const node = box(container, item.name || item.type, { width: item.width || 150, height: item.height || 40 });
    item.renderNode = node;
    if (item.type === 'label' || item.type === 'labelArea') {
      const wrap = item.type === 'labelArea';
      if (wrap) node.width = container.width - 2 * MARGIN;
      const label = node.addComponent(Label);
      label.set({ fontSize: 20, overflow: wrap ? 'wrap' : 'none', string: item.text });
    }
    if (item.type === 'button') {
      fill(node, GREY);
      const caption = write(node, item.text, { width: node.width - 8, height: node.height, color: 0x000000, overflow: 'shrink' });
      registerTouchHandler(
        node,
        (touch) => {
          if (touch.bMove) return;
          caption.node.color = touch.bBegin ? 0x00ff00 : 0x000000;
          if (isTouchEventClick(touch)) item.triggerOnClick();
        },
        false,
        false,
      );
    }
    if (item.type === 'inputBox') {
      fill(node, GREY);
      const input = node.addComponent(EditBox);
      Object.assign(input, { color: 0x000000, placeholderColor: 0x808080, placeholder: item.text || '<<输入框>>' });
      node.on(EDIT.changed, (text: string) => item.setText(text));
    }
    item.width = node.width;
    item.height = node.height;
    node.on('size-changed', () => this.onItemNodeResize(item));
    return item;
  }

  private onItemNodeResize(item: MCItem): void {
    item.width = item.renderNode!.width;
    item.height = item.renderNode!.height;
    this.doLayout();
  }

  /** Places the items in rows from the top. One that doesn't fit begins the next row. */
  private doLayout(): void {
    const container = this.nodeContainer;
    if (!container || this.items.length === 0) return;
    const widest = container.width - 2 * MARGIN;
    let x = MARGIN;
    let top = -MARGIN;
    let height = 0;
    let row: MCItem[] = [];
    const finish = () => {
      for (const { renderNode } of row) if (renderNode) renderNode.y = top - height / 2;
    };
    for (const item of this.items) {
      if (x + item.width > widest) {
        finish();
        x = MARGIN;
        top -= height + GAP;
        height = 0;
        row = [];
      }
      height = Math.max(height, item.height);
      row.push(item);
      if (item.renderNode) item.renderNode.x = x + item.width / 2;
      x += item.width + GAP;
    }
    finish();
    container.height = Math.max(this.nodePanel!.height, -top + height + MARGIN);
  }

  getItemByName(name: string): MCItem | null {
    return this.items.find((item) => item.name === name) ?? null;
  }
  getItemText(name: string): string {
    return this.getItemByName(name)?.text ?? '';
  }
  setItemText(name: string, text: string): void {
    const item = this.getItemByName(name);
    if (!item) return;
    item.setText(text);
    const input = item.renderNode?.getComponent(EditBox);
    const label = item.renderNode?.getComponentInChildren(Label);
    if (input) input.string = text;
    else if (label) label.string = text;
  }

  // ——— on the running game

  showMsgTip(text: string): void {
    const node = dialogs.showMsgTip(text);
    tween(node).by(1.5, { y: 50 }).removeSelf().start();
  }

  /**
   * Marks a rectangle on the screen. `x` and `y` are parts of the screen from its lower left corner. If a change of scene removes the mark, it comes
   * back.
   */
  showReferenceRect(name: string, x: number, y: number, width: number, height: number, anchorX = 0.5, anchorY = 0.5): void {
    this.hideReferenceRect(name);
    const { width: W, height: H } = engine.canvas;
    const node = new Node(name).setAnchorPoint(anchorX, anchorY).setContentSize(width, height);
    fill(node, 0x000000, 127);
    write(node, name, { x: (0.5 - anchorX) * width, y: (0.5 - anchorY) * height, size: 18 });
    this.nodeReferenceRects.set(name, node);
    engine.canvas.addChild(node.setPosition((x - 0.5) * W, (y - 0.5) * H), MAX_Z);
    node.on('destroyed', () => {
      if (this.nodeReferenceRects.get(name) === node)
        ZVTimer.callLater(0.1, () => this.showReferenceRect(name, x, y, width, height, anchorX, anchorY));
    });
  }
  /** Marks a rectangle like `showReferenceRect`, with `x` and `y` in design units from the upper left corner. */
  showReferenceRectFromViewPoint(name: string, x: number, y: number, width: number, height: number, anchorX = 0.5, anchorY = 0.5): void {
    const { width: W, height: H } = engine.canvas;
    this.showReferenceRect(name, x / W, 1 - y / H, width, height, anchorX, anchorY);
  }
  showReferenceRectFromScale(name: string, x: number, y: number, width: number, height: number, anchorX = 0.5, anchorY = 0.5): void {
    const { width: W, height: H } = engine.canvas;
    this.showReferenceRect(name, x, y, width * W, height * H, anchorX, anchorY);
  }
  hideReferenceRect(name: string): void {
    const node = this.nodeReferenceRects.get(name);
    this.nodeReferenceRects.delete(name);
    node?.destroy();
  }
  hideAllReferenceRects(): void {
    for (const name of [...this.nodeReferenceRects.keys()]) this.hideReferenceRect(name);
  }

  /** Covers the screen, and takes every touch until it is closed. */
  showTranslucentView(): void {
    if (this.translucentView?.isValid) return;
    this.translucentView = dialogs.cover('translucent');
    takeTouches(this.translucentView);
  }
  closeTranslucentView(): void {
    this.translucentView?.destroy();
    this.translucentView = null;
  }

  /** Draws a picture made of characters: "@" is black, "0" dark, any other grey. */
  showCompanyMark(text: string): void {
    const root = dialogs.cover('companyMark', MAX_Z - 10);
    onTap(root, () => root.destroy());
    const side = 0.86 * Math.min(engine.width, engine.height);
    const paper = box(root, 'paper', { y: side / 2 - (side * 9) / 32, width: side, height: (side * 9) / 16 });
    fill(paper, 0xffffff);
    takeTouches(paper);
    const tones: Record<string, number> = { ' ': 0xffffff, '@': 0x000000, '0': 0x404040 };
    const lines = text.split('\n');
    for (const [r, line] of lines.entries()) {
      const signs = [...line.replace('\r', '')];
      for (const [c, sign] of signs.entries()) {
        const cell = box(paper, 'cell', { x: 2 * (c - signs.length / 2), y: 3 * (lines.length / 2 - r), width: 2, height: 3 });
        fill(cell, tones[sign] ?? 0x808080);
      }
    }
  }
}
