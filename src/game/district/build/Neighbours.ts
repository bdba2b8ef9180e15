/*
 * Shows, while a piece is being placed, what it does to the shops around it. `show` compares the
 * new effects with those in `shown` and rebuilds only what changed, so sounds and remarks don't
 * repeat at each move. `follow` then puts tags and flags in their places, and can be called alone
 * when the piece moves. `clear` ends the display for a piece.
 */
import { assets } from '@/engine/assets';
import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { tween } from '@/engine/tween';
import { picture, show } from '@/kit/build';
import { bubble, color, say } from '@/kit/words';
import type { Placeable } from '@/world/building/Placeable';
import { game } from '@/zvframework/game';
import { SOUND, tone } from '@/zvframework/sounds';
import { pDistance } from '@/zvframework/tools/geometry';
import { nextOf } from '@/zvframework/tools/random';
import { MAP_BUILD_LINK as LINK } from '../rows';
import { type Effect, percent } from './neighbourhood';

/** Design units from the top of a shop's picture down to its roof. */
const ROOF = 96;
/**
 * Widths that belong to the pictures bunting1 to bunting3, in this order; `follow` picks one by
 * the distance to span.
 */
const FLAGS = [200, 400, 640] as const;

const lines: Record<'partner' | 'good' | 'bad', readonly string[]> = {
  partner: ['就是你！搬过来！', '隔壁留给你了！', '等你三年了！'],
  good: ['往左点！再左点！', '就放这儿！', '晚上借你酱油！', '墙上给你留个窗！'],
  bad: ['别挨着我！', '这条街够挤了！', '再近一步我涨价！'],
};

/** Shows how the piece being placed affects the shops around it: a line of flags between the roofs, the effect in percent, and a remark. */
export class Neighbours extends Node {
  private held: Placeable | null = null;
  /**
   * What each affected shop has on display. `flags` is null where the shop gains nothing, and the
   * tag's name holds its percent text.
   */
  private readonly shown = new Map<Placeable, { flags: Node | null; tag: Node }>();
  private speech: Node | null = null;

  /** Shows these effects and removes those that no longer apply. */
  show(held: Placeable, effects: readonly Effect[]): void {
    this.held = held;
    // Walks over a copy of the keys, because `drop` deletes from the map.
    for (const shop of [...this.shown.keys()]) if (!effects.some((effect) => effect.shop === shop)) this.drop(shop);
    for (const effect of effects) {
      const there = this.shown.get(effect.shop);
      // The same percent text means that nothing visible changed, so the tag stays without a new
      // sound or remark.
      if (there?.tag.name === percent(effect.worth)) continue;
      if (there) this.drop(effect.shop);
      this.greet(effect);
    }
    this.follow();
  }
  /**
   * Leaves the last remark alone, which fades by its own tween.
   */
  clear(): void {
    for (const shop of [...this.shown.keys()]) this.drop(shop);
    this.held = null;
  }

  private greet({ shop, worth, gains }: Effect): void {
    const flags = worth > 0 ? this.addChild(picture('game/district/bunting1')) : null;
    // Anchored at the upper left corner, so that `follow` can pin it to the left roof and stretch
    // and turn it from there.
    flags?.setAnchorPoint(0, 1);
    const tag = this.addChild(
      bubble('pill', [say(percent(worth), 'bigNumber', { color: worth > 0 ? color.leafDark : color.tomatoDark })], {
        padding: { left: 16, right: 16, top: 2, bottom: 4 },
      }).build(),
    );
    tag.name = percent(worth);
    tag.scale = 0.4;
    tween(tag).to(0.22, { scale: this.panelScale }, ease.backOut).start();
    this.shown.set(shop, { flags, tag });
    // Counts after the shop was added: the first shop gives 0, the third 2.
    game.mgrSound.play(worth > 0 ? tone(SOUND.flags, this.shown.size - 1) : SOUND.flagsDrop);
    shop.nod();
    // The partner link goes before the sign of `worth`. Without it, an effect of 0 gets a remark
    // from `bad`.
    this.call(shop, nextOf(lines[gains.includes(LINK.id9999) ? 'partner' : worth > 0 ? 'good' : 'bad'])!);
  }
  private drop(shop: Placeable): void {
    const there = this.shown.get(shop);
    there?.flags?.destroy();
    there?.tag.destroy();
    this.shown.delete(shop);
  }

  private call(shop: Placeable, says: string): void {
    // Only one remark is up at a time, so a new one removes the one before.
    this.speech?.destroy();
    const speech = this.addChild(
      bubble('speech', [say(says, 'title')], { speaker: 'below', padding: { left: 16, right: 16, top: 8, bottom: 10 } }).build(),
    );
    speech.setPosition(shop.x + shop.width / 2, shop.y + shop.height + 70 * this.panelScale);
    speech.scale = this.panelScale;
    tween(speech).delay(1.8).to(0.2, { opacity: 0 }).removeSelf().start();
    this.speech = speech;
  }

  private panelScale = 1;
  /**
   * Counts for tags and remarks made from now on; those already shown keep their size.
   */
  fit(scale: number): void {
    this.panelScale = scale;
  }
  /** Moves flags and labels along with the piece, and keeps the flags stretched between the roofs. */
  follow(): void {
    const { held } = this;
    if (!held) return;
    for (const [shop, { flags, tag }] of this.shown) {
      tag.setPosition(shop.x + shop.width / 2, shop.y + 34);
      if (!flags) continue;
      // Sorted from left to right, so the line starts at the left roof whichever side the piece is
      // on.
      const [left, right] = shop.x < held.x ? [shop, held] : [held, shop];
      const from = { x: left.x + left.width * 0.62, y: left.y + left.height - ROOF };
      const to = { x: right.x + right.width * 0.38, y: right.y + right.height - ROOF };
      const length = pDistance(to, from);
      // Takes the first picture that needs stretching to less than 1.4 times its width. A length
      // of 500 is over 280 but under 560, so it gets bunting2; at 900 even 896 is too short, and
      // the last picture is used.
      const which = FLAGS.findIndex((width) => length < width * 1.4);
      const index = which < 0 ? FLAGS.length - 1 : which;
      const path = `game/district/bunting${index + 1}`;
      const { width, height } = assets.pictureSize(path)!;
      show(flags.getComponent(Sprite)!, path);
      // The pictures differ in size, so the node takes the size of the new one before `scaleX` is
      // worked out from its width.
      flags.setContentSize(width, height);
      flags.setPosition(from.x, from.y);
      // Stretches along the line only; the flags keep their height.
      flags.scaleX = length / width;
      // Turns radians into degrees: a right roof 100 units away and 100 higher gives 45.
      flags.angle = (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI;
    }
  }
}
