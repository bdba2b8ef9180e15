import type { SpriteFrame } from './assets';
import { Emitter } from './emitter';
import { life } from './life';
import { changedNodes, leftNodes, Node } from './node';
import { eye, fitEye } from './text/legible';
import { TouchRouter } from './touchRouter';
import { Visual } from './visual';

/** Design units of the smallest screen that every view is made for. Wider or higher screens show more. */
export const DESIGN = { width: 1024, height: 576 } as const;

/** Pixels of the page that a thumb covers. */
const THUMB_PIXELS = 44;

/** Returns the pixels for one design unit on a page of this size. The whole design always fits, and a wider page shows more. */
export const pixelsOn = (width: number, height: number): number => Math.min(width / DESIGN.width, height / DESIGN.height);

export const FRAME = {
  beforeDraw: 'before-draw',
  resize: 'resize',
  show: 'show',
  hide: 'hide',
  keyDown: 'key-down',
  /** Repeated while a key stays down, for the key that was pressed last. */
  keyHeld: 'key-held',
  keyUp: 'key-up',
} as const;

/** Work that takes longer than a frame. `meanwhile`: called in each frame until the work is done, to move a loading screen. */
interface Work {
  pieces: Iterator<unknown>;
  meanwhile(dt: number): void;
}

/** The game's only loop: in each frame touches come first, then components, then what moves without them (`addMover`), then the picture. */
class Engine extends Emitter {
  readonly scene = new Node('Scene');
  /** The node for everything on the screen. It is as large as the screen, with its origin in the middle. */
  readonly canvas = new Node('Canvas');
  readonly touches = new TouchRouter(this.scene);
  width: number = DESIGN.width;
  height: number = DESIGN.height;
  /** Pixels of the page for one design unit. */
  private pixels = 1;
  /** Design units at each edge that rounded corners and cameras may cover. Nothing to touch or to read belongs there. */
  readonly notches = { top: 0, right: 0, bottom: 0, left: 0 };
  /** Width of a thumb in design units on screens so small that it misses buttons; 0 on all others. */
  get thumb(): number {
    return eye.wants > 0 ? THUMB_PIXELS / this.pixels : 0;
  }
  /** Design units for one physical pixel of the screen. */
  dot = 1;
  /** Seconds of engine time since the start. */
  time = 0;
  /** False while a script lets time pass without showing it. Texts are then laid out only when they are read, and all else moves in larger steps. */
  bWatched = true;
  private readonly movers: { name: string; step: (dt: number) => void }[] = [];
  private readonly works: Work[] = [];
  /** Draws what has changed; null in a game without a screen. */
  draw: ((changed: readonly Node[], left: readonly Node[]) => void) | null = null;

  /** Returns a picture of a node with all below it, as it looks now; null in a game without a screen. */
  capture: ((node: Node) => SpriteFrame | null) | null = null;

  start(): void {
    this.scene.addChild(this.canvas);
    this.resize(this.width, this.height, this.pixels);
    this.scene.becomeRoot();
  }

  /**
   * Adds something that moves without a component of its own, such as tweens, clips, skeletons and bodies. They move in the order in which they were
   * added.
   */
  addMover(name: string, step: (dt: number) => void): void {
    if (!this.movers.some((mover) => mover.name === name)) this.movers.push({ name, step });
  }

  /**
   * Does one piece of work in each frame, or more while there is time. Until the last piece is done everything else stands still, so that players
   * never see half of it. Work that begins meanwhile comes first.
   */
  inPieces(pieces: Iterator<unknown>, meanwhile: (dt: number) => void): void {
    this.works.push({ pieces, meanwhile });
  }
  private goOn(work: Work): void {
    // Work that throws an error is over as well.
    let bDone: boolean | undefined = true;
    try {
      bDone = work.pieces.next().done;
    } finally {
      if (bDone) this.works.splice(this.works.indexOf(work), 1);
    }
  }

  /** Runs one frame. `hasTime`: whether there is time in it for one more piece of long work. */
  frame(dt: number, hasTime = () => false): void {
    if (this.works.length > 0) {
      this.works.at(-1)!.meanwhile(dt);
      do this.goOn(this.works.at(-1)!);
      while (this.works.length > 0 && hasTime());
    } else {
      this.time += dt;
      life.step(dt);
      for (const mover of this.movers) mover.step(dt);
    }
    this.emit(FRAME.beforeDraw, dt);
    this.draw?.(changedNodes, leftNodes);
    for (const node of changedNodes) node._changes = 0;
    changedNodes.length = 0;
    leftNodes.length = 0;
  }

  /**
   * Sets the size of the screen in design units: its height or width is that of `DESIGN`, the other is larger. `pixels`: pixels of the page for one
   * design unit.
   */
  resize(width: number, height: number, pixels = 1): void {
    if (fitEye(pixels)) this.scene.walk((node) => node.getComponent(Visual)?.fitLetters?.());
    this.pixels = pixels;
    this.width = width;
    this.height = height;
    this.scene.setContentSize(width, height);
    this.scene.setAnchorPoint(0, 0);
    this.canvas.setContentSize(width, height);
    this.canvas.setPosition(width / 2, height / 2);
    this.emit(FRAME.resize);
  }
}

export const engine = new Engine();
