/*
 * Animates the kitchen on nodes that belong to the dialog, and leaves the rules of the game to
 * others. A dish runs from `begin` through `add`, `burn` and `loseFire` to either `finish` or
 * `fail`, and `rest` restores the empty kitchen before the next one. The number of guests at the
 * door is shared state: `add` raises it, `fail` sends that many away and `rest` clears it. Many
 * animations repeat without end, so a node's old tween is stopped before a new one takes over.
 */
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { picture, words } from '@/kit/build';
import { playerIn } from '@/kit/look';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import { SOUND, tone } from '@/zvframework/sounds';
import { random } from '@/zvframework/tools/random';
import type { vCookDialog } from '../views/vCookDialog';

/** Animations of the cook. */
const CHEF = { rests: 'chaocai_idle01', tosses: 'chaocai_idle02', cooks: 'chaocai_idle03', sad: 'sad' } as const;
/**
 * The two values belong to different axes: `inside` is the y of guests in the doorway, `outside`
 * the x of the door leaf while the door is open.
 */
const DOOR = { inside: -2, outside: 120 } as const;
const PIECES = 5;
const TOSSES = 3;
const ROARING_FLAME_SCALE = 1.5;
/** Share of the finishing time in which the dish is tossed. In the rest it flies onto the plate. */
const TOSSING_SHARE = 0.72;

/** The picture of the kitchen: the cook, the pan, the fire, and the guests who come for the smell. */
export class Kitchen {
  private readonly chef: Spine;
  /**
   * Guests who have come for this dish. It is also the index of the next one in `doorway`.
   */
  private guests = 0;

  constructor(private readonly view: vCookDialog) {
    this.chef = playerIn('cook');
    this.chef.scale = 0.86;
    // The negative value mirrors the cook and keeps the size.
    this.chef.scaleX = -0.86;
    view.nodeChef.addChild(this.chef);
    view.nodeDoor.clip = view.nodeDoor.localBounds;
    this.letSteamRise();
    this.rest();
  }

  private letSteamRise(): void {
    const { nodeSteam, nodeBlaze } = this.view;
    // Started once and never stopped. `rest` and `fail` merely hide the node, so `add` can show
    // the steam again without building a new tween.
    tween(nodeSteam).set({ opacity: 70 }).to(0.9, { opacity: 230, y: 58 }).to(0.7, { opacity: 70, y: 66 }).set({ y: 46 }).repeat().start();
    // With the anchor at the bottom edge, `burn` stretches the flames upwards from the stove. The
    // shift by half the height makes up for the moved anchor, so it must happen only once.
    nodeBlaze.setAnchorPoint(0.5, 0);
    nodeBlaze.y -= nodeBlaze.height / 2;
  }

  /** Empties the pan, puts the fire out and sends the guests away. */
  rest(): void {
    const { nodeInside, nodeOil, nodeSteam, nodeBlaze, nodeLeaf } = this.view;
    this.chef.play(CHEF.rests);
    nodeInside.removeAllChildren();
    nodeOil.active = false;
    nodeSteam.active = false;
    // The flicker repeats for ever and would otherwise go on scaling the hidden node.
    stopTweens(nodeBlaze);
    nodeBlaze.active = false;
    nodeLeaf.x = DOOR.outside;
    for (const guest of this.doorway) guest.active = false;
    this.guests = 0;
  }
  private get doorway(): Node[] {
    const { nodeGuest1, nodeGuest2, nodeGuest3, nodeGuest4 } = this.view;
    return [nodeGuest1, nodeGuest2, nodeGuest3, nodeGuest4];
  }

  begin(): void {
    const { nodeBlaze, nodeOil } = this.view;
    game.mgrSound.play(SOUND.fireUp);
    this.chef.play(CHEF.cooks);
    nodeOil.active = true;
    nodeBlaze.active = true;
    this.burn(1);
  }
  /** Sets the height of the flames. `part`: share of the fires left, 0–1. */
  burn(part: number): void {
    const { nodeBlaze } = this.view;
    // The flames never shrink below half their height. With 2 of 5 fires left the height is 0.5 +
    // 0.5 × 0.4 = 0.7, and 1.05 over a roaring fire.
    const high = (0.5 + 0.5 * part) * (game.mgrICook.getAdFireCount() > 0 ? ROARING_FLAME_SCALE : 1);
    // Without this, the endless flicker at the old height would fight with the new one.
    stopTweens(nodeBlaze);
    tween(nodeBlaze)
      .to(0.14, { scaleX: 1, scaleY: high * 1.15 }, ease.quadOut)
      .to(0.18, { scaleX: 0.97, scaleY: high * 0.92 })
      .to(0.12, { scaleX: 1.02, scaleY: high * 1.04 })
      .repeat()
      .start();
  }
  loseFire(bMissed: boolean): void {
    // A fire is lost by a bad tap or by the heat turning at an end. Only the tap shakes the pan;
    // the turn has a sound of its own.
    game.mgrSound.play(bMissed ? SOUND.ladleMiss : SOUND.fireOut);
    if (bMissed) this.shake();
  }
  private shake(): void {
    const { nodeWok } = this.view;
    stopTweens(nodeWok);
    tween(nodeWok).to(0.05, { angle: -4 }).to(0.08, { angle: 4 }).to(0.06, { angle: 0 }).start();
  }

  /** Drops ingredient number `n` into the pan. One more guest comes to the door. */
  add(icon: string, n: number, bPerfect: boolean): void {
    const { nodeInside, nodeSteam, nodeWok } = this.view;
    // `n` counts from 1, while the tone steps start at 0 for the first ingredient.
    game.mgrSound.play(tone(SOUND.pan, n - 1));
    for (let i = 0; i < PIECES; i++) {
      const piece = nodeInside.addChild(picture(icon, { width: 34, height: 34 }));
      piece.setPosition(random(-118, 118), random(-8, 8));
      piece.angle = random(-40, 40);
      tween(piece).set({ scale: 0.3 }).to(0.2, { scale: 1 }, ease.backOut).start();
    }
    nodeSteam.active = true;
    stopTweens(nodeWok);
    tween(nodeWok).by(0.06, { y: -6 }).by(0.12, { y: 6 }, ease.backOut).start();
    this.splash(bPerfect ? 12 : 6);
    if (bPerfect) {
      game.mgrSound.play(SOUND.golden);
      this.shout('正好!', color.sun);
    }
    this.come();
  }
  private splash(drops: number): void {
    const { nodeAir, nodeWok } = this.view;
    // The drops are children of `nodeAir`, so the pan's place has to be converted through world
    // coordinates into that node's own.
    const from = nodeAir.toLocal(nodeWok.toWorld());
    for (let i = 0; i < drops; i++) {
      const drop = nodeAir.addChild(picture('game/cooking/drop'));
      drop.position = from;
      drop.scale = 0.6 + random() * 0.7;
      // Each drop removes itself on landing, so nothing piles up in `nodeAir`.
      tween(drop)
        .jump(0.45, { x: from.x + random(-190, 190), y: from.y - random(0, 24) }, random(40, 110))
        .removeSelf()
        .start();
    }
  }
  /** Shows a large word over the pan for a moment. */
  shout(what: string, ink: number): void {
    const { nodeAir, nodeWok } = this.view;
    const { node } = words(what, 'title', { size: 38, color: ink, outline: { color: color.ink, width: 8 } });
    const { x, y } = nodeAir.toLocal(nodeWok.toWorld());
    nodeAir.addChild(node, 9).setPosition(x - 160, y + 104);
    tween(node).set({ scale: 0.4 }).to(0.2, { scale: 1.1 }, ease.backOut).by(0.6, { y: 20 }).to(0.2, { opacity: 0 }).removeSelf().start();
  }
  private come(): void {
    const guest = this.doorway[this.guests];
    // There are four guests. A further ingredient would find none and change nothing.
    if (!guest) return;
    // Places stand in the same order as `doorway`. The count moves on in the same step, so the
    // next ingredient brings the next guest.
    const place = [-32, 30, -6, 52][this.guests++]!;
    guest.active = true;
    tween(guest).set({ x: 130, y: DOOR.inside }).to(0.45, { x: place }, ease.backOut).start();
  }

  /** Tosses the dish in the pan, then serves it when `seconds` are over. */
  finish(seconds: number, icon: string): void {
    const { nodeInside, nodeWok } = this.view;
    // For 2 seconds, a toss takes 0.72 × 2 / 3 = 0.48 s. The remaining 0.56 s leave time for the
    // dish to fly to the plate.
    const each = (TOSSING_SHARE * seconds) / TOSSES;
    this.chef.play(CHEF.tosses);
    stopTweens(nodeWok);
    // The heights are fixed numbers, read before the pan moves. Each toss therefore ends where it
    // began, and the repeats do not drift.
    tween(nodeWok)
      .to(each * 0.3, { angle: -5, y: nodeWok.y + 8 }, ease.quadOut)
      .to(each * 0.7, { angle: 0, y: nodeWok.y })
      .repeat(TOSSES)
      .start();
    // A piece lands on the spot it left, for the same reason. Its small delay, height and
    // direction of spin are drawn once and hold for all three tosses.
    for (const piece of nodeInside.children) {
      const { x, y } = piece;
      tween(piece)
        .delay(random() * 0.06)
        .parallel(tween(piece).jump(each * 0.92, { x, y }, random(60, 130)), tween(piece).by(each * 0.92, { angle: random() < 0.5 ? 360 : -360 }))
        .delay(each * 0.02)
        .repeat(TOSSES)
        .start();
    }
    // Serves as a timer that fires when the tossing share is over: the loose pieces vanish and one
    // finished dish leaves the pan in their place.
    tween(nodeInside)
      .delay(TOSSING_SHARE * seconds)
      .call(() => {
        nodeInside.removeAllChildren();
        this.serve(icon, 0, 1);
      })
      .start();
  }
  /** Throws dishes onto the plate one after the other. `there`: dishes on it already. */
  serve(icon: string, there: number, amount: number): void {
    const { nodeAir, nodeWok, nodePlate } = this.view;
    // Pan and plate have different parents, so both places are converted into the space of
    // `nodeAir`, where the dish flies.
    const [from, to] = [nodeWok, nodePlate].map((node) => nodeAir.toLocal(node.toWorld())) as [Node['position'], Node['position']];
    for (let i = 0; i < amount; i++) {
      const dish = nodeAir.addChild(picture(icon, { width: 62, height: 62 }), 5);
      dish.position = from;
      // Keeps a waiting dish invisible. It gets its full size only when its own delay is over,
      // 0.16 s after the one before.
      dish.scale = 0;
      // Dishes stack 13 apart, counting those already there: with `there` at 1, the next two land
      // 31 and 44 above the plate's position.
      tween(dish)
        .delay(i * 0.16)
        .set({ scale: 1 })
        .jump(0.35, { x: to.x, y: to.y + 18 + 13 * (there + i) }, 90)
        .call(() => game.mgrSound.play(SOUND.plateSlap))
        .to(0.06, { scaleX: 1.2, scaleY: 0.75 })
        .to(0.16, { scaleX: 1, scaleY: 1 }, ease.backOut)
        .delay(2)
        .to(0.3, { opacity: 0 })
        .removeSelf()
        .start();
    }
  }

  /** Shows that the fire went out: smoke, and the guests leave one after the other. The last one shuts the door. */
  fail(): void {
    const { nodeAir, nodeWok, nodeBlaze, nodeSteam, nodeLeaf } = this.view;
    game.mgrSound.play(SOUND.burnt);
    stopTweens(nodeBlaze);
    nodeBlaze.active = false;
    nodeSteam.active = false;
    this.chef.play(CHEF.sad);
    const from = nodeAir.toLocal(nodeWok.toWorld());
    // Five clouds start 0.18 s apart. They stay transparent until their turn and remove themselves
    // once they have faded.
    for (let i = 0; i < 5; i++) {
      const cloud = nodeAir.addChild(picture('game/cooking/smoke'));
      cloud.setPosition(from.x + random(-90, 90), from.y + 20);
      cloud.opacity = 0;
      tween(cloud)
        .delay(i * 0.18)
        .set({ opacity: 220, scale: 0.4 })
        .to(1.2, { scale: 1.5, y: from.y + 170, opacity: 0 }, ease.quadOut)
        .removeSelf()
        .start();
    }
    // Takes only the guests who came, the latest first. Their count stays as it is until `rest`
    // clears it.
    const there = this.doorway.slice(0, this.guests).reverse();
    for (const [i, guest] of there.entries()) {
      // A guest may still be on the way in, and that movement must not compete with leaving.
      stopTweens(guest);
      tween(guest)
        .delay(0.4 + i * 0.22)
        .to(0.2, { x: 130 }, ease.quadIn)
        .start();
    }
    // The delay grows with the number of guests, so the door closes behind the last. With three,
    // that guest is out after 0.4 + 2 × 0.22 + 0.2 = 1.04 s and the leaf moves at 1.16 s. With
    // none, it moves after half a second.
    tween(nodeLeaf)
      .delay(0.5 + there.length * 0.22)
      .to(0.16, { x: 0 }, ease.quadIn)
      .call(() => game.mgrSound.play(SOUND.plateSlap))
      .start();
  }
}
