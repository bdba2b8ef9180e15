import { cfg } from '@/cfg';
import { Mask } from '@/engine/mask';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { picture, show } from '@/kit/build';
import { Spine } from '@/zvframework/Spine';
import { STAGE } from './flow';
import type { ProducerInfo } from './run';

export const SCREEN = { width: 458, height: 212 } as const;
/** Height of the hero's feet on the screen. */
const FEET = -62;
const HERO_SCALE = 0.92;
const TALL = 150;
/** Space below the hero's feet that is shown too. */
const BELOW = 14;
const SHADE = 0x6a7090;
const BUGS = 9;

/** The screen on the wall that shows how the game grows: first the hero's shadow, then the figure, then the hero running between bugs. */
export class BuildScreen extends Node {
  private readonly ground: Sprite;
  private readonly stage = new Node();
  private readonly window = new Node();
  private readonly bugs: Node[] = [];
  private shadow: Spine | null = null;
  private hero: Spine | null = null;
  private shown = '';
  private passed = 0;

  constructor() {
    super('buildScreen');
    this.addChild(picture('game/producer/frame')).setPosition(4, -6);
    const ground = this.addChild(picture('game/producer/board', SCREEN));
    this.ground = ground.getComponent(Sprite)!;
    this.stage.setContentSize(SCREEN.width, SCREEN.height);
    this.stage.clip = this.stage.localBounds;
    this.addChild(this.stage);
    this.window.setAnchorPoint(0.5, 0).setContentSize(SCREEN.width, 0);
    this.window.addComponent(Mask);
    this.stage.addChild(this.window, 2).setPosition(0, FEET - BELOW);
    for (let i = 0; i < BUGS; i++) {
      const bug = this.stage.addChild(picture('game/producer/bug'), 3);
      bug.active = false;
      this.bugs.push(bug);
    }
  }

  /** Shows the state of the project. `part`: how much of the stage is done, 0 to 1. */
  show(info: ProducerInfo, stage: STAGE | undefined, part: number): void {
    const hero = cfg.get_producer_game_theme_db(info.themeId)?.hero ?? '';
    const want = `${hero} ${stage === STAGE.test}`;
    if (want !== this.shown) this.change(hero, stage === STAGE.test);
    this.shown = want;
    // During development the hero appears from the feet up.
    const done = stage === STAGE.dev ? part : stage === STAGE.hire || stage === undefined ? 0 : 1;
    this.window.height = BELOW + TALL * done;
    this.window.active = done > 0;
    const left = stage === STAGE.test ? Math.ceil(BUGS * (1 - part)) : 0;
    for (const [i, bug] of this.bugs.entries()) bug.active = i < left;
  }
  private change(hero: string, bPlays: boolean): void {
    show(this.ground, `game/producer/${bPlays ? 'level' : 'board'}`);
    this.shadow?.destroy();
    this.hero?.destroy();
    this.shadow = this.hero = null;
    if (!hero) return;
    const stand = (parent: Node, x: number, y: number): Spine => {
      const figure = new Spine(hero);
      figure.scale = HERO_SCALE;
      figure.scaleX = -HERO_SCALE;
      parent.addChild(figure, 1).setPosition(x, y);
      figure.play(bPlays ? 'run' : 'idle');
      return figure;
    };
    this.shadow = stand(this.stage, 0, FEET);
    this.shadow.color = SHADE;
    this.hero = stand(this.window, 0, BELOW);
  }

  /** Moves each bug on a path of its own. */
  crawl(dt: number): void {
    this.passed += dt;
    for (const [i, bug] of this.bugs.entries()) {
      const turn = this.passed * (0.5 + (i % 3) * 0.2) + i * 2.1;
      bug.setPosition(Math.cos(turn) * (70 + i * 15), Math.sin(turn * 1.3) * 70);
      bug.angle = (turn * 180) / Math.PI;
    }
  }
}
