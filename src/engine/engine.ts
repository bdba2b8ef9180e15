import type { SpriteFrame } from './assets';
import { Emitter } from './emitter';
import { life } from './life';
import { changedNodes, leftNodes, Node } from './node';
import { eye, fitEye } from './text/legible';
import { TouchRouter } from './touchRouter';
import { Visual } from './visual';

/** The smallest screen that every view is made for. Wider or higher screens show more. */
export const DESIGN = { width: 1024, height: 576 } as const;

/** Pixels of the page that a thumb covers. */
const THUMB = 44;

/** Pixels that a design unit gets on a page of that size: all of the design shows, and a wider page shows more. */
export const pixelsOn = (width: number, height: number): number => Math.min(width / DESIGN.width, height / DESIGN.height);

export const FRAME = {
  beforeDraw: 'before-draw',
  resize: 'resize',
  show: 'show',
  hide: 'hide',
  keyDown: 'key-down',
  /** Comes again and again as long as a key stays down, from the one that was pressed last. */
  keyHeld: 'key-held',
  keyUp: 'key-up',
} as const;

/** What takes longer than a frame, and what may move meanwhile. */
interface Work {
  pieces: Iterator<unknown>;
  meanwhile(dt: number): void;
}

/** One thread, one loop: fingers, then components, then what moves by itself, then the picture. */
class Engine extends Emitter {
  readonly scene = new Node('Scene');
  /** Stands in the middle of the screen and is as large as it is. */
  readonly canvas = new Node('Canvas');
  readonly touches = new TouchRouter(this.scene);
  width: number = DESIGN.width;
  height: number = DESIGN.height;
  /** How many of the page a design unit has. */
  private pixels = 1;
  /** Rounded corners and cameras reach so far into the screen: nothing that is touched or read belongs there. */
  readonly notches = { top: 0, right: 0, bottom: 0, left: 0 };
  /** How wide a thumb is, in design units, where the picture is so small that it misses buttons; else 0. */
  get thumb(): number {
    return eye.wants > 0 ? THUMB / this.pixels : 0;
  }
  /** Design units between two dots of which the screen is made. */
  dot = 1;
  /** Seconds of engine time since the start. */
  time = 0;
  /** Off while a script lets time pass and nobody looks: what is only there to be read waits until somebody does, and all else goes on in larger steps. */
  bWatched = true;
  private readonly movers: { name: string; step: (dt: number) => void }[] = [];
  private readonly works: Work[] = [];
  /** Shows what has changed; nobody headless. */
  draw: ((changed: readonly Node[], left: readonly Node[]) => void) | null = null;

  /** A picture of what a node and all below it show on the screen now; nobody takes one headless. */
  capture: ((node: Node) => SpriteFrame | null) | null = null;

  start(): void {
    this.scene.addChild(this.canvas);
    this.resize(this.width, this.height, this.pixels);
    this.scene.becomeRoot();
  }

  /** Tweens, clips, skeletons, bodies: whatever moves without a component of its own, in the order of arrival. */
  addMover(name: string, step: (dt: number) => void): void {
    if (!this.movers.some((mover) => mover.name === name)) this.movers.push({ name, step });
  }

  /** Does a piece in each frame, or more while there is time. Until the last is done everything else stands still, so that nobody meets half of it. What is begun meanwhile goes first. */
  inPieces(pieces: Iterator<unknown>, meanwhile: (dt: number) => void): void {
    this.works.push({ pieces, meanwhile });
  }
  private goOn(work: Work): void {
    // One that fails is over as well.
    let bDone: boolean | undefined = true;
    try {
      bDone = work.pieces.next().done;
    } finally {
      if (bDone) this.works.splice(this.works.indexOf(work), 1);
    }
  }

  /** `hasTime`: whether one more piece of what takes longer than a frame may be done in this one. */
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

  /** In design units: the screen's height or width is that of `DESIGN`, the other is larger. `pixels`: how many of the page each of them has. */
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
