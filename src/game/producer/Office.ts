import { cfg } from '@/cfg';
import { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { addPlayer } from '@/world/role/addPlayer';
import { Speaking } from '@/world/stage/Speaking';
import { game } from '@/zvframework/game';
import { Spine } from '@/zvframework/Spine';
import { Timer } from '@/zvframework/Timer';
import { random, randomFloat, randomOne } from '@/zvframework/tools/random';
import { PERSON_TYPE, type PersonType } from './flow';
import type { ProducerPerson } from './run';

/** Returns a position for a point that is measured from the upper left corner of the design. */
const at = (x: number, y: number) => [x - 512, 288 - y] as const;
/** Seats in the order in which they are taken: those beside the middle first, those at the sides last. */
const seats = [
  { x: 392, y: 486, size: 0.58 },
  { x: 632, y: 486, size: 0.58 },
  { x: 452, y: 414, size: 0.48 },
  { x: 574, y: 414, size: 0.48 },
  { x: 276, y: 482, size: 0.56 },
  { x: 750, y: 482, size: 0.56 },
  { x: 332, y: 412, size: 0.47 },
  { x: 694, y: 412, size: 0.47 },
] as const;
const [HEAD, LYING] = [268, 130] as const;
const DESK = 0.86;
/** Between these x, speech bubbles are above the head. People farther out have them at their side, because readings hang above. */
const BETWEEN = [350, 680] as const;
const ASIDE = 8;
const motions: Record<PersonType, readonly string[]> = {
  [PERSON_TYPE.programmer]: ['type', 'type', 'think'],
  [PERSON_TYPE.painter]: ['type', 'idle02', 'type'],
  [PERSON_TYPE.designer]: ['think', 'type', 'talk'],
};
/** Seconds between two remarks. */
const PAUSES = [3.5, 6.5] as const;
const PAPERS = 46;
const papers = [0xff8fa8, 0xffd45e, 0x8fe0b8, 0x8fd4f5] as const;
export type Mood = 'happy' | 'sad' | 'wow';
const moods: Record<Mood, readonly string[]> = { happy: ['happy', 'guzhang', 'dance'], sad: ['cry', 'sad', 'refuse'], wow: ['sit_wow', 'hurt'] };

interface Place {
  node: Node;
  figure: Spine;
  speaking: Speaking;
  motion: string;
  type: PersonType | 0;
  /** Own lines. The boss has none: he speaks of his visions. */
  words?: readonly string[];
}

/** The studio: its people sit at their desks, work, talk, and hold still while the player decides. */
export class Office extends Node {
  private readonly colleagues = new Map<number, Place & { seat: number }>();
  private readonly boss: Place;
  private readonly player: Place;
  private readonly flames: readonly Node[];
  private moody: Timer | null = null;
  private quiet: number = PAUSES[0];

  constructor() {
    super('office');
    this.addChild(picture('game/producer/rack'), 5).setPosition(...at(86, 402));
    this.flames = [60, 104].map((x, i) => {
      const flame = this.addChild(picture('game/producer/flame'), 6).setPosition(...at(x, 308 + 6 * i));
      flame.setAnchorPoint(0.5, 0.1);
      flame.active = false;
      return flame;
    });
    this.boss = this.stand(916, 488, 0.56, new Spine('GameBoss'), 'idle2', 0);
    this.player = this.stand(512, 490, 0.6, null, 'idle', 0);
  }

  private stand(x: number, y: number, size: number, figure: Spine | null, motion: string, type: PersonType | 0): Place {
    const node = this.addChild(new Node(), Math.round(y)).setPosition(...at(x, y));
    const shown = figure ?? addPlayer(node, size);
    if (figure) node.addChild(figure);
    shown.scale = size;
    shown.play(motion);
    const speaking = node.addComponent(Speaking);
    speaking.head = HEAD * size;
    if (x < BETWEEN[0]) speaking.beside = ASIDE;
    if (x > BETWEEN[1]) speaking.beside = -ASIDE;
    return { node, figure: shown, speaking, motion, type };
  }

  /** Gives new people a seat, and removes those who have left. */
  seat(persons: readonly ProducerPerson[]): void {
    for (const [uid, { node }] of this.colleagues)
      if (!persons.some((person) => person.uid === uid)) {
        node.destroy();
        this.colleagues.delete(uid);
      }
    for (const { uid, id } of persons) {
      if (this.colleagues.has(uid)) continue;
      const taken = [...this.colleagues.values()].map(({ seat }) => seat);
      const seat = seats.findIndex((_, i) => !taken.includes(i));
      if (seat < 0) return;
      this.sitDown(uid, id, seat);
    }
  }
  private sitDown(uid: number, id: number, seat: number): void {
    const row = cfg.get_producer_person_db(id)!;
    const { x, y, size } = seats[seat]!;
    const bBelow = row.bBelowDesk === true;
    const motion = bBelow ? 'ty_sleep' : randomOne(motions[row.type])!;
    const place = this.stand(x, y, size, new Spine(row.looks[uid % row.looks.length]!), motion, row.type);
    const desk = place.node.addChild(picture(`game/producer/desk${(seat % 4) + 1}`), bBelow ? -1 : 1);
    desk.scale = size * DESK;
    desk.setPosition(0, 56 * size);
    if (bBelow) place.speaking.head = LYING * size;
    else place.figure.y = 14 * size;
    this.colleagues.set(uid, { ...place, seat, words: row.words });
  }

  private get everybody(): Place[] {
    return [...this.colleagues.values(), this.boss, this.player];
  }
  /** Shows or hides flames at the servers. */
  burn(on: boolean): void {
    for (const [i, flame] of this.flames.entries()) {
      flame.active = on;
      stopTweens(flame);
      if (!on) continue;
      tween(flame)
        .to(0.22 + 0.05 * i, { scaleX: 0.85, scaleY: 1.2 })
        .to(0.2, { scaleX: 1.08, scaleY: 0.92 })
        .repeat()
        .start();
    }
  }
  /** Lets scraps of paper rain. */
  celebrate(): void {
    for (let i = 0; i < PAPERS; i++) {
      const paper = this.addChild(picture('2d/ui/_common/singleColor', { width: 12, height: 7 }, 'sliced'), 999);
      paper.color = papers[i % papers.length]!;
      paper.setPosition(random(-380, 380), random(300, 420));
      tween(paper)
        .by(randomFloat(1.6, 3), { y: -random(420, 640), x: random(-60, 60), angle: random(200, 900) })
        .removeSelf()
        .start();
    }
  }
  /** Whether the boss is in the room. He isn't while he looks over the edge of a plan. */
  set bossIsHere(here: boolean) {
    this.boss.node.active = here;
  }
  /** Stops everybody while the player decides, and lets them go on afterwards. */
  hold(still: boolean): void {
    if (still) this.moody?.stop();
    for (const { figure, motion } of this.everybody) {
      figure.setTimeScale(still ? 0 : 1);
      // Goes back to work, unless the reaction to the answer is still shown.
      if (!still && !this.moody?.isRunning()) figure.play(motion);
    }
  }
  /** Lets somebody say a line every few seconds. */
  chat(dt: number): void {
    this.quiet -= dt;
    if (this.quiet > 0) return;
    this.quiet = randomFloat(...PAUSES);
    const { visions } = game.mgrProducer.config;
    const who = randomOne([...this.colleagues.values(), this.boss])!;
    who.speaking.say(randomOne(who.words ?? visions) ?? '', 3);
  }
  /** `speaker`: a craft, or 0 for the boss. */
  say(speaker: PersonType | 0, words: string): void {
    this.quiet = PAUSES[1];
    const who = speaker === 0 ? this.boss : randomOne([...this.colleagues.values()].filter(({ type }) => type === speaker));
    who?.speaking.say(words, 4);
  }
  hush(): void {
    for (const { speaking } of this.everybody) speaking.hush();
  }
  /** Everybody shows this mood for two seconds. */
  feel(mood: Mood): void {
    this.moody?.stop();
    for (const { figure, motion } of this.everybody) if (motion !== 'ty_sleep') figure.play(randomOne(moods[mood])!);
    this.moody = Timer.callLater(
      2,
      () => {
        for (const { figure, motion } of this.everybody) figure.play(motion);
      },
      this,
    );
  }
}
