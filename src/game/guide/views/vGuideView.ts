import type { GuideId } from '@/cfgIds';
import { ease } from '@/engine/easing';
import { engine } from '@/engine/engine';
import type { Rect } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';
import { tween } from '@/engine/tween';
import { keys } from '@/kit/keys';
import { game } from '@/zvframework/game';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { view } from '@/zvframework/view/view';
import type prefab from './vGuideView.prefab';

/** Margin round the shown part. */
const AIR = 8;
/** Quick taps on the corner that skip the guide, for players who know the game. `seconds`: longest time between two taps. */
const SKIP = { taps: 19, seconds: 0.5, size: 90 } as const;
const TELLER = 'NPCHotel';

/** A step of a guide: everything is dark and out of reach but one part of the screen. */
export class vGuideView extends view<typeof prefab, { guideId: GuideId; step: number }>() {
  private corner = { taps: 0, last: 0 };

  override onResourceLoaded(): void {
    const row = game.mgrGuide.getStep(this.context.guideId, this.context.step);
    this.buttonSure.node.active = Boolean(row?.tipSureStr);
    this.spriteFace.loadSpriteFrame(`portrait/${row?.teller ?? TELLER}/face`);
    const inside = [this.nodeBetween, this.nodeBesideUpper, this.nodeBesideLower];
    for (const sheet of [this.nodeLeft, this.nodeRight, this.nodeAbove, this.nodeBelow, ...inside]) {
      sheet.setAnchorPoint(0, 0);
      // The sheet counts as a background, so that keys press the button and not the sheet.
      sheet.blocksTouch = !row?.bOpen;
      if (!row?.bOpen) registerTouchHandler(sheet, () => this.onTouchNodeBg());
    }
    this.nodeCorner.setContentSize(SKIP.size, SKIP.size);
    registerTouchHandler(this.nodeCorner, () => this._onClickMaskLeftTop());
    this.update();
    this.nodeTip.scale = 0.9;
    tween(this.nodeTip).to(0.2, { scale: 1 }, ease.backOut).start();
  }

  onTouchNodeBg(): void {
    game.mgrGuide.trySendMsg('vGuideMask.click');
  }
  onTouchButtonSure(): void {
    game.mgrGuide.trySendMsg('vGuideMask.click');
  }

  /** Moves the hole along with the shown parts in each frame, because they may still move into place. */
  override update(): void {
    if (!this.isResourceLoaded()) return;
    const { nodeNames = [], after = '', bApart, tipContent = '', atDesk = '' } = game.mgrGuide.getStep(this.context.guideId, this.context.step) ?? {};
    this.labelContent.string = keys.bAtDesk ? tipContent + atDesk : tipContent;
    this.nodeRoot.active = !(after in DialogBase.CUR_VIEWS);
    const parts = game.mgrGuide.getGuideNodes(nodeNames).filter(({ activeInHierarchy }) => activeInHierarchy);
    this.setRect(parts.length ? around(parts) : null);
    this.partIt(bApart && parts.length === 2 ? parts.map((part) => around([part])) : []);
  }
  /** If a lesson shows two separate parts of the screen: darkens the area between and beside them, and points at the upper one. */
  private partIt([upper, lower]: readonly Rect[]): void {
    for (const sheet of [this.nodeBetween, this.nodeBesideUpper, this.nodeBesideLower]) sheet.active = false;
    if (!upper || !lower) return;
    const [left, right] = [Math.min(upper.x, lower.x), Math.max(upper.x + upper.width, lower.x + lower.width)];
    cover(this.nodeBetween, left, lower.y + lower.height, right, upper.y);
    for (const [sheet, { x, y, width, height }] of [
      [this.nodeBesideUpper, upper],
      [this.nodeBesideLower, lower],
    ] as const) {
      if (x > left) cover(sheet, left, y, x, y + height);
      else cover(sheet, x + width, y, right, y + height);
    }
    this.nodeArrow.x = upper.x + upper.width / 2;
  }

  /** Places the hole, in units of the screen from its middle; null darkens everything. */
  private setRect(hole: Rect | null): void {
    const [w, h] = [engine.width / 2, engine.height / 2];
    const { x, y, width, height } = hole ?? { x: 0, y: h, width: 0, height: 0 };
    cover(this.nodeLeft, -w, -h, x, h);
    cover(this.nodeRight, x + width, -h, w, h);
    cover(this.nodeAbove, x, y + height, x + width, h);
    cover(this.nodeBelow, x, -h, x + width, y);
    this.nodeCorner.setPosition(-w + SKIP.size / 2, h - SKIP.size / 2);
    const { nodeTip: tip, nodeArrow: arrow } = this;
    arrow.active = hole !== null;
    if (!hole) {
      tip.setPosition(0, 0);
      return;
    }
    const middle = x + width / 2;
    const within = (at: number, size: number, half: number) => Math.max(-half + size / 2 + 12, Math.min(half - size / 2 - 12, at));
    const reach = arrow.height + tip.height + 20;
    const bBelow = y + height + reach > h && y - reach > -h;
    const edge = (away: number) => (bBelow ? y - away : y + height + away);
    arrow.scaleY = bBelow ? -1 : 1;
    arrow.setPosition(middle, edge(arrow.height / 2 + 10 + 6 * Math.sin(engine.time * 5)));
    if (bBelow || y + height + reach <= h) tip.setPosition(within(middle, tip.width, w), edge(reach - tip.height / 2));
    // If a part is as high as the screen, the text is beside it.
    else tip.setPosition(within(middle + ((middle > 0 ? -1 : 1) * (width + tip.width)) / 2, tip.width, w), within(y + height / 2, tip.height, h));
  }

  private _onClickMaskLeftTop(): void {
    const now = platform.ticks() / 1000;
    this.corner = { taps: now - this.corner.last < SKIP.seconds ? this.corner.taps + 1 : 0, last: now };
    if (this.corner.taps < SKIP.taps) return;
    this.corner.taps = 0;
    // The guide is hidden meanwhile, because it lies above every dialog and would cover this question.
    this.active = false;
    game.mgrTip.alertPrompt2(
      '提示',
      '是否跳过新手引导？',
      '取消',
      '跳过',
      () => {
        this.active = true;
      },
      () => game.mgrGuide._debugCancelDebug(),
    );
  }
}

function cover(sheet: Node, left: number, bottom: number, right: number, top: number): void {
  sheet.setPosition(left, bottom);
  sheet.setContentSize(Math.max(0, right - left), Math.max(0, top - bottom));
  sheet.active = sheet.width > 0 && sheet.height > 0;
}

function around(parts: readonly Node[]): Rect {
  const boxes = parts.map(({ worldBounds }) => worldBounds);
  // The sheets end on whole dots of the screen, or a line would show between them.
  const { dot } = engine;
  const [down, up] = [(at: number) => Math.floor((at - AIR) / dot) * dot, (at: number) => Math.ceil((at + AIR) / dot) * dot];
  const left = down(Math.min(...boxes.map(({ x }) => x)));
  const bottom = down(Math.min(...boxes.map(({ y }) => y)));
  const right = up(Math.max(...boxes.map(({ x, width }) => x + width)));
  const top = up(Math.max(...boxes.map(({ y, height }) => y + height)));
  return { x: left - engine.width / 2, y: bottom - engine.height / 2, width: right - left, height: top - bottom };
}
