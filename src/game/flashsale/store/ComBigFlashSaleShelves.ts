import { cfg } from '@/cfg';
import { Component } from '@/engine/component';
import { ease } from '@/engine/easing';
import type { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import { ProgressBar } from '@/engine/progressBar';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { picture, words } from '@/kit/build';
import { bar } from '@/kit/controls';
import { color } from '@/kit/style';
import { at } from '@/world/stage/place';
import { random, randomGotArrayDatas, randomOne } from '@/zvframework/tools/random';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import type { BigFlashSaleController } from './BigFlashSaleController';
import { DRAWN, STANDS, TAKE_AREA } from './places';

export const FIELDS = [1, 2, 3, 4, 5, 6] as const;
const WARNING = 3;
/** In design units: the size of a field, the distance between two rows, and the middle of the upper row above the foot of the rack. */
const FIELD = { width: 100, height: 104, row: 106, top: 172 } as const;
/** `STACK`: places of the things in a field, the hind ones first. `SEEN`: which of them are shown, depending on how full it is. */
const STACK = [
  [-26, 22],
  [24, 22],
  [-26, -4],
  [26, -4],
  [0, -6],
] as const;
const SEEN = { much: [0, 1, 2, 3, 4], some: [0, 2, 3], few: [4] } as const;
const THING = 40;
/** Distance up to which the player takes goods from a rack automatically, after a video. */
const AUTO_REACH = 512;
const GREY = 0xa89aa8;

/** Returns the kind for each field of a rack: `kindA` gets one to five fields, `kindB` the others. */
export function mixKinds(kindA: number, kindB: number): number[] {
  const ofA = randomGotArrayDatas([...FIELDS], random(1, 5));
  return FIELDS.map((field) => (ofA.includes(field) ? kindA : kindB));
}

interface Field {
  node: Node;
  icon: Node;
  name: Label;
  amount: Label;
  tag: Node;
  progressBarCd: ProgressBar;
  cd: number;
  duration: number;
}

/** A rack of the sale: six fields with goods of two kinds, and five places before it. */
export class ComBigFlashSaleShelves extends Component {
  shelvesId = 0;
  gameController!: BigFlashSaleController;
  readonly goods: Record<number, { itemId: number; amount: number }> = {};
  /** Whether the boss is filling this rack. Meanwhile only the player takes goods from it. */
  bInPut = false;
  /** Whether a warning line lies before this rack. Only the player and their helpers cross it. */
  bInWarning = false;
  restWarningTime = 0;
  /** Whether the player stands before this rack. */
  bSelfInTakeArea = false;
  clickCdInfos: Record<number, Field> = {};
  private posNodes: Node[] = [];
  private lockShelves!: Node;
  private takeArea!: Node;
  private takeAreaActive!: Node;

  /** Builds the rack at the place of its node. The mat and the line are nodes beside it, so that people walk before and behind them. */
  build(): void {
    const { node } = this;
    const face = node.addChild(new Node('face'));
    face.scale = DRAWN;
    face.addChild(picture('game/flashsale/rack')).y = 116;
    for (const field of FIELDS) this.clickCdInfos[field] = this.buildField(face, field);
    this.posNodes = STANDS.map(({ x, y }) => at(node, x, y));
    const beside = (which: string, up: number): Node => {
      const drawn = node.parent!.addChild(picture(`game/flashsale/${which}`));
      drawn.scale = DRAWN;
      return drawn.setPosition(node.x, node.y + up * DRAWN);
    };
    this.takeArea = beside('mat', -58);
    this.takeAreaActive = beside('matOn', -58);
    this.takeAreaActive.active = false;
    this.lockShelves = beside('tape', -64);
    this.lockShelves.active = false;
    // Racks never move, so their depth is set once.
    node.zIndex = Math.round(-node.y);
    this.takeArea.zIndex = node.zIndex - 2;
    this.takeAreaActive.zIndex = node.zIndex - 1;
    this.lockShelves.zIndex = Math.round(-this.lockShelves.y) + 40;
  }
  private buildField(face: Node, field: number): Field {
    const [column, row] = [(field - 1) % 3, Math.floor((field - 1) / 3)];
    const node = face.addChild(new Node(`field${field}`)).setContentSize(FIELD.width, FIELD.height);
    node.setPosition((column - 1) * FIELD.width, FIELD.top - row * FIELD.row - 6);
    const icon = node.addChild(new Node('icon')).setPosition(0, 10);
    for (const [x, y] of STACK) icon.addChild(picture('', { width: THING, height: THING })).setPosition(x, y);
    const writing = (which: string, x: number, y: number, ink: number, width: number) => {
      const { node: label, label: text } = words('', 'note', { color: ink, size: 14, width, textAlign: 'center', overflow: 'shrink' });
      label.name = which;
      node.addChild(label).setPosition(x, y);
      return text;
    };
    const plate = (width: number, x: number, y: number, paint: number): Node => {
      const tag = node.addChild(picture('game/flashsale/tag', { width, height: 21 })).setPosition(x, y);
      tag.color = paint;
      return tag;
    };
    plate(54, -18, 37, color.paper);
    const name = writing('name', -18, 37, color.ink, 50);
    const tag = plate(90, 0, -42, color.tomato);
    const amount = writing('amount', 0, -42, color.white, 84);
    const waits = bar('', { width: 84, height: 10, fill: color.sun }).build();
    const progressBarCd = node.addChild(waits).setPosition(0, -22).getComponent(ProgressBar)!;
    waits.active = false;
    registerTouchHandler(node, (touch: Touch) => touch.bBegin && this.selfTakeGoods(field, false));
    return { node, icon, name, amount, tag, progressBarCd, cd: 0, duration: this.gameController.baseConfig.npcTakeInterval };
  }

  // ——— goods on the rack

  putGoods([kindA, kindB]: readonly [number, number]): void {
    for (const [i, itemId] of mixKinds(kindA, kindB).entries()) this.setField(i + 1, itemId);
    this.refreshUi();
  }
  private setField(field: number, itemId: number): void {
    this.goods[field] = { itemId, amount: this.gameController.baseConfig.shelvesFieldGoodsAmount };
  }
  /** Fills a field with one kind. */
  putGoodsByIndex(field: number, itemId: number): void {
    this.setField(field, itemId);
    this.refreshField(field);
  }
  refreshUi(): void {
    for (const field of FIELDS) this.refreshField(field);
  }
  private refreshField(field: number): void {
    const { itemId, amount } = this.goods[field]!;
    const { icon, name, amount: stock, tag } = this.clickCdInfos[field]!;
    const row = cfg.get_flash_sale_item_db(itemId);
    name.string = row?.name ?? '';
    stock.string = `库存：${amount}`;
    tag.color = amount > 0 ? color.tomato : GREY;
    const full = this.gameController.baseConfig.shelvesFieldGoodsAmount;
    const seen: readonly number[] = SEEN[amount > full / 2 ? 'much' : amount > full / 5 ? 'some' : 'few'];
    icon.active = amount > 0;
    for (const [i, thing] of icon.children.entries()) {
      thing.active = seen.includes(i);
      if (row?.icon) this.gameController.showIcon(thing, row.icon);
    }
  }
  getItemAmount(itemId?: number): number {
    return FIELDS.reduce<number>((sum, field) => {
      const goods = this.goods[field];
      return sum + (goods && (itemId === undefined || goods.itemId === itemId) ? goods.amount : 0);
    }, 0);
  }
  getHaveAmountRandomIndex(): number | undefined {
    return randomOne(FIELDS.filter((field) => this.goods[field]!.amount > 0));
  }
  getGoodsIndex(itemId: number): number {
    return FIELDS.find((field) => this.goods[field]!.itemId === itemId && this.goods[field]!.amount > 0) ?? 0;
  }
  /** Takes one unit and returns its item id, or 0 if the field is empty. */
  takeItem(field: number): number {
    const goods = this.goods[field];
    if (!goods || goods.amount <= 0) return 0;
    goods.amount--;
    this.refreshField(field);
    if (this.getItemAmount() === 0) this.gameController.addWaitReplenishShelvesId(this.shelvesId);
    return goods.itemId;
  }
  getItemIcon(field: number): Node {
    return this.clickCdInfos[field]!.icon;
  }
  /** `position`: 1 to 5. */
  getPosNode(position: number): Node {
    return this.posNodes[position - 1]!;
  }

  // ——— the player

  selfTakeGoods(field: number, bAuto: boolean): void {
    const info = this.clickCdInfos[field]!;
    const { gameController: sale } = this;
    if (info.cd > 0 || !sale.bStart || sale.bEnd) return;
    if (!bAuto && !this.bSelfInTakeArea) {
      sale.tellWhere();
      return;
    }
    const itemId = this.takeItem(field);
    if (itemId === 0) return;
    info.cd = info.duration;
    this.refreshSkillCdInfo();
    this.press(info.icon);
    const role = sale.bigFlashSaleRoleController;
    const { x, y } = role.getTakeGoodsPos();
    sale.flyUnit(itemId, info.icon, { x, y: y + 28 }, () => role.addBuyedItem(itemId, 1));
  }
  private press(icon: Node): void {
    stopTweens(icon);
    icon.scale = 0.8;
    tween(icon).to(0.2, { scale: 1 }, ease.backOut).start();
  }
  private autoTakeGoods(): void {
    const { panel, bigFlashSaleRoleController: role } = this.gameController;
    if (panel.restAutoTime <= 0 || Math.abs(role.node.x - this.node.x) > AUTO_REACH) return;
    for (const field of FIELDS) this.selfTakeGoods(field, true);
  }
  refreshTakeArea(): void {
    const { x, y } = this.gameController.bigFlashSaleRoleController.node;
    const up = y - this.node.y;
    this.bSelfInTakeArea = Math.abs(x - this.node.x) <= TAKE_AREA.width / 2 && up <= TAKE_AREA.top && up >= TAKE_AREA.bottom;
    if (this.takeAreaActive.active !== this.bSelfInTakeArea) this.takeAreaActive.active = this.bSelfInTakeArea;
  }
  refreshClickCd(dt: number): void {
    let running = false;
    for (const field of FIELDS) {
      const info = this.clickCdInfos[field]!;
      if (info.cd <= 0) continue;
      info.cd -= dt;
      running = true;
    }
    if (running) this.refreshSkillCdInfo();
  }
  refreshSkillCdInfo(): void {
    for (const field of FIELDS) {
      const { progressBarCd, cd, duration } = this.clickCdInfos[field]!;
      if (progressBarCd.node.active !== cd > 0) progressBarCd.node.active = cd > 0;
      if (cd > 0) progressBarCd.progress = cd / duration;
    }
  }

  // ——— warning line

  showWarningLine(): void {
    this.bInWarning = true;
    this.restWarningTime = cfg.get_flash_sale_skill_db(WARNING)!.duration;
    const { lockShelves: line } = this;
    stopTweens(line);
    line.active = true;
    line.scale = 0;
    tween(line).to(0.3, { scale: DRAWN }, ease.backOut).start();
  }
  tryHideWarningLine(dt: number): void {
    if (!this.bInWarning) return;
    this.restWarningTime -= dt;
    this.gameController.tryBeWarnNpc(this.shelvesId);
    if (this.restWarningTime > 0) return;
    this.bInWarning = false;
    const { lockShelves: line } = this;
    tween(line).to(0.3, { scale: 0 }, ease.backIn).set({ active: false }).start();
  }

  tryUpdate(dt: number): void {
    this.tryHideWarningLine(dt);
    this.refreshTakeArea();
    this.refreshClickCd(dt);
    this.autoTakeGoods();
  }
}
