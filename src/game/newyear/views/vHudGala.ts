import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { Figure, figure } from '@/kit/figure';
import { lean, spoken } from '@/kit/speech';
import { GameController } from '@/world/control/GameController';
import { hudPart } from '@/world/HudPart';
import { addPlayer } from '@/world/role/addPlayer';
import { game } from '@/zvframework/game';
import { randomFloat, randomOne } from '@/zvframework/tools/random';
import type { Crowd } from '../gala/rows';
import type prefab from './vHudGala.prefab';

/** Distance between two chairs. The outer ones show only on wide screens. */
const APART = 112;
/** Seats of the other players from left to right. 0 is the player's own chair. */
const OTHERS = [9, 7, 5, 3, 1, 0, 2, 4, 6, 8, 10] as const;
const OWN = OTHERS.indexOf(0);
/** Seat shown in place of the one that the player has taken, because the player is always drawn in the middle. */
const BEHIND = 11;
/** Height of feet and chairs above the lower edge of the screen. */
const [FEET, CHAIR] = [-64, 16];
const SIZE = 0.64;
/** Seconds that a call from the audience stays. */
const CALLED = 2.2;

/** How the audience hops for each reaction: height, seconds and number of hops, and how many in ten turn round. */
const moods: Record<Crowd, { high: number; seconds: number; times: number; turn: number }> = {
  clap: { high: 16, seconds: 0.26, times: 6, turn: 2 },
  laugh: { high: 6, seconds: 0.14, times: 9, turn: 3 },
  wow: { high: 22, seconds: 0.5, times: 1, turn: 0 },
  turn: { high: 8, seconds: 0.3, times: 1, turn: 10 },
};

interface Place {
  node: Node;
  seatId: number;
  figure: Figure;
  rank: number;
}

/** Figures that can also be seen from behind. The same rank always gets the same figure. */
const strollers = [1, 2, 3, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 17, 18, 19, 20, 21, 22, 23];
const figureOf = (rank: number): string => `p${strollers[rank % strollers.length]}`;

/** The audience around the player, seen from their chair. */
export class vHudGala extends hudPart<typeof prefab>() {
  protected override readonly every = 0.1;
  private places: Place[] = [];
  private seen = game.mgrNewYear2024.crowd;
  private call: Node | null = null;

  override onResourceLoaded(): void {
    const x = (i: number): number => (i - OWN) * APART;
    for (const [i, seatId] of OTHERS.entries()) {
      const node = this.nodeHeads.addChild(new Node('head')).setPosition(x(i), FEET);
      if (i === OWN) addPlayer(node, SIZE * 1.06).play('back');
      else {
        const somebody = node.addChild(figure('figureSomebody', SIZE).build());
        this.places.push({ node, seatId, figure: somebody.getComponent(Figure)!, rank: 0 });
      }
    }
    for (const i of OTHERS.keys()) this.nodeHeads.addChild(picture(`game/gala/${i === OWN ? 'chairOwn' : 'chair'}`), 1).setPosition(x(i), CHAIR - 14);
  }

  protected override refresh(): void {
    const { mgrNewYear2024: feast } = game;
    for (const place of this.places) {
      const seat = feast.getSeatInfoBySeatId(place.seatId === feast.mySeatId ? BEHIND : place.seatId);
      if (place.rank !== (seat?.rank ?? 0)) this.seat(place, seat?.rank ?? 0);
    }
    if (this.seen === feast.crowd) return;
    this.seen = feast.crowd;
    const { mood, calls } = this.seen;
    if (mood) for (const place of this.places) this.react(place, mood);
    if (calls) this.callOut(calls);
  }
  protected override leave(): void {
    this.call?.destroy();
    this.call = null;
  }

  /** Lets a player sit down. Rank 0 leaves the seat empty. */
  private seat(place: Place, rank: number): void {
    place.rank = rank;
    place.node.active = rank > 0;
    if (!rank) return;
    place.figure.show(figureOf(rank), 'back');
    stopTweens(place.node);
    place.node.y = FEET - 90;
    tween(place.node).to(0.5, { y: FEET }, ease.quadOut).start();
  }
  private react({ node, figure: somebody, rank }: Place, mood: Crowd): void {
    if (!rank || !node.active) return;
    const { high, seconds, times, turn } = moods[mood];
    const bTurns = randomFloat(0, 10) < turn;
    stopTweens(node);
    node.y = FEET;
    if (bTurns) somebody.show(figureOf(rank), mood === 'clap' ? 'guzhang' : 'happy');
    // Each spectator hops at a slightly different speed.
    tween(node)
      .jump(seconds * randomFloat(0.85, 1.25), { x: node.x, y: FEET }, high)
      .repeat(times)
      .delay(mood === 'turn' ? 4 : 0.4)
      .call(() => bTurns && somebody.show(figureOf(rank), 'back'))
      .start();
  }
  private callOut(words: string): void {
    this.call?.destroy();
    const place = randomOne(this.places.filter(({ rank, node }) => rank > 0 && Math.abs(node.x) < 400));
    if (!place) return;
    const call = this.nodeHeads.addChild(spoken(words, 0xfff3b0), 2).setPosition(place.node.x, 112);
    lean(call, -place.node.x * 0.12, 4);
    this.call = call;
    tween(call).delay(CALLED).removeSelf().start();
  }

  onTouchButtonGetUp(): void {
    GameController.ins?.role?.parts.newYear.leaveGalaSeat();
  }
}
