import { Component } from '@/engine/component';
import { Node } from '@/engine/node';
import { BoxCollider, type Collider } from '@/engine/physics/collider';
import { Sprite } from '@/engine/sprite';
import { tween } from '@/engine/tween';
import { picture, show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { randomOne } from '@/zvframework/tools/random';
import { ViewBase } from '@/zvframework/view/ViewBase';
import { PART } from './states';

const HALF = { width: 112, height: 430 } as const;
/** Width of a pipe that can be hit: less than its picture, in the player's favour. */
const SOLID = 84;
const SWING = 50;
const GATE = { x: 34, width: 10 } as const;
const KINDS = [0, 1, 2] as const;

export const PIPING_TYPE = { TOP: 1, BOTTOM: 2, BOTH: 3 } as const;

/** One half of a pair of pipes. It can hit the player once, and breaks when a dumpling hits it. */
export class FlappyBirdPipingColliderCtl extends Component {
  sprite!: Node;
  private bBroken = false;

  onCollisionEnter(other: Collider, self: Collider): void {
    const { name } = other.node;
    if (this.bBroken) return;
    if (name === PART.role) self.enabled = false;
    else if (name === PART.bullet || name === PART.ring) {
      self.enabled = false;
      this.break();
      if (name === PART.ring) MsgHandler.sendMsg('MSG_FLAPPYBIRD_REFRESH_BULLETRING');
    }
  }
  private break(): void {
    this.bBroken = true;
    const { node, sprite } = this;
    sprite.color = 0x919191;
    tween(sprite)
      .to(0.05, { opacity: 125 })
      .call(() => (sprite.color = 0xffffff))
      .to(0.05, { opacity: 255 })
      .call(() => node.destroy())
      .start();
  }
}

export interface PipingContext {
  /** Number of the pair in this run, from 0. */
  id: number;
  posY: number;
  /** Whether the pair moves up and down. */
  bMoveY: boolean;
  /** Whether the pair moves at once. Otherwise it stands still until the next pause is over. */
  bMove: boolean;
}

/** A pair of pipes, drawn as two towers of bamboo steamers with a gap between them. */
export class vFlappyBirdPiping extends ViewBase<PipingContext> {
  readonly id: number;
  private readonly faces: Sprite[] = [];
  private speedY = 0;
  private stayTime = 0;
  private directY = 0;
  private bMoveY = false;
  private mood = '';

  constructor(context: PipingContext) {
    super(context);
    this.id = context.id;
    this.name = String(context.id);
    const { pipingSpaceHeight, pipingSpeedY, pipingStayTime } = game.mgrFlappyBird.config;
    this.half(PART.top, 1, pipingSpaceHeight / 2);
    this.half(PART.bottom, -1, pipingSpaceHeight / 2);
    const gate = this.addChild(new Node(PART.gate)).setPosition(GATE.x, 0);
    gate.addComponent(BoxCollider).size = { width: GATE.width, height: pipingSpaceHeight };
    this.speedY = pipingSpeedY;
    this.stayTime = pipingStayTime;
    this.directY = randomOne([1, -1])!;
    this.bMoveY = context.bMove && context.bMoveY;
    this.feel('open');
    MsgHandler.registerListeners(this, {
      MSG_FLAPPYBIRD_PAUSE: () => (this.bMoveY = false),
      MSG_FLAPPYBIRD_CONTINUE: () => (this.bMoveY = context.bMoveY),
    });
  }
  private half(name: string, side: 1 | -1, edge: number): void {
    const node = this.addChild(new Node(name)).setPosition(0, side * edge);
    const sprite = node.addChild(picture(`game/runner/${side > 0 ? 'hanging' : 'standing'}${randomOne(KINDS)}`, HALF));
    sprite.y = (side * HALF.height) / 2;
    const face = picture('game/runner/faceopen');
    face.setPosition(0, -side * (HALF.height / 2 - (side > 0 ? 33 : 56)));
    sprite.addChild(face);
    this.faces.push(face.getComponent(Sprite)!);
    const box = node.addComponent(BoxCollider);
    box.size = { width: SOLID, height: HALF.height };
    box.offset = { x: 0, y: (side * HALF.height) / 2 };
    node.addComponent(FlappyBirdPipingColliderCtl).sprite = sprite;
  }
  /** Changes the faces on the pipes, which are afraid when the player comes near. */
  feel(mood: 'open' | 'scared' | 'joy' | 'cross'): void {
    if (this.mood === mood) return;
    this.mood = mood;
    for (const face of this.faces) if (face.isValid) show(face, `game/runner/face${mood}`);
  }
  get bPassed(): boolean {
    return this.mood === 'joy';
  }
  /** Moves the pair up and down, with a rest at both ends. */
  step(dt: number): void {
    if (!this.bMoveY) return;
    const { posY } = this.context;
    this.y += dt * this.speedY * this.directY;
    const side = this.y >= posY + SWING ? 1 : this.y <= posY - SWING ? -1 : 0;
    if (side === 0) return;
    if (this.stayTime > 0) {
      this.stayTime -= dt;
      this.directY = 0;
      return;
    }
    this.stayTime = game.mgrFlappyBird.config.pipingStayTime;
    this.directY = -side;
  }
}
