import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import { ProgressBar } from '@/engine/progressBar';
import { tween } from '@/engine/tween';
import { skin } from '@/kit/build';
import { bar } from '@/kit/controls';
import { color, deco, say } from '@/kit/words';
import type { Actor } from '@/world/actors/Actor';
import { scene } from '@/world/scene';
import type { GameController } from './GameController';

interface Mark {
  node: Node;
  x: number;
  y: number;
}
interface Bars extends Mark {
  hp: ProgressBar;
  mp: ProgressBar;
}

/** Smallest part of a bar that is filled, so that it is never empty. */
const LEAST = 0.01;
const WIDTH = 76;
/** Width of a call for help. It is placed by its left edge. */
const CALL_WIDTH = 60;

/** Signs over actors: bars for animals, and calls of people who need the player. They stay until they are hidden. */
export class ActorMarks {
  private readonly hpNodeInfos = new Map<Actor, Bars>();
  private readonly problemNodeInfos = new Map<Actor, Mark>();

  constructor(private readonly world: GameController) {
    world.addStep('overlay', 'actor marks', () => this.updatePos());
  }

  /** Shows two bars over an animal: how full and how content it is, 0–1. Later calls only change the values, not the place. */
  showHp(actor: Actor, x: number, y: number, hp: number, mp: number): void {
    let bars = this.hpNodeInfos.get(actor);
    if (!bars) {
      bars = { ...makeBars(), x, y };
      this.add(this.hpNodeInfos, actor, bars);
    }
    bars.hp.progress = Math.max(LEAST, hp);
    bars.mp.progress = Math.max(LEAST, mp);
  }
  hideHp(actor: Actor): void {
    this.remove(this.hpNodeInfos, actor);
  }

  showProblem(actor: Actor, text: string, x: number, y: number): void {
    if (!this.problemNodeInfos.has(actor)) this.add(this.problemNodeInfos, actor, { node: makeProblem(text), x, y });
  }
  hideNpcProblem(actor: Actor): void {
    this.remove(this.problemNodeInfos, actor);
  }

  /** Removes all signs of an actor that has left the world. */
  forget(actor: Actor): void {
    this.hideHp(actor);
    this.hideNpcProblem(actor);
  }

  private add<M extends Mark>(marks: Map<Actor, M>, actor: Actor, mark: M): void {
    marks.set(actor, mark);
    this.world.overlay.addChild(mark.node, 1);
    follow(actor, mark);
  }
  private remove(marks: Map<Actor, Mark>, actor: Actor): void {
    marks.get(actor)?.node.destroy();
    marks.delete(actor);
  }
  private updatePos(): void {
    for (const [actor, bars] of this.hpNodeInfos) follow(actor, bars);
    for (const [actor, call] of this.problemNodeInfos) {
      follow(actor, call);
      // The call is hidden during a scene, and where the large button or title already offers this person.
      if (scene.cast || this.world.offerOf(actor)) call.node.active = false;
    }
  }
}

function follow(actor: Actor, { node, x, y }: Mark): void {
  node.active = actor.active && actor.extraActive && actor.opacity > 0;
  node.setPosition(actor.x + x, actor.y + y);
}

function makeBars(): Pick<Bars, 'node' | 'hp' | 'mp'> {
  const node = skin('chip', WIDTH + 12, 32);
  const [hp, mp] = [color.food, color.mood].map((fill, i) => {
    const line = bar('line', { width: WIDTH, height: 11, fill }).build();
    node.addChild(line.setPosition(0, i ? -7 : 6));
    return line.needComponent(ProgressBar);
  });
  return { node, hp: hp!, mp: mp! };
}

function makeProblem(text: string): Node {
  const node = new Node('problem');
  const sign = node.addChild(deco('callProblem').build());
  sign.x = CALL_WIDTH / 2;
  sign.addChild(say('!', 'name', { color: color.white, x: 0, y: 5 }).build());
  if (text) node.addChild(say(text, 'label', { outline: { width: 4, color: color.white } }).build()).setPosition(CALL_WIDTH / 2, 36);
  tween(sign).by(0.3, { y: 5 }, ease.sineInOut).by(0.3, { y: -5 }, ease.sineInOut).delay(0.4).repeat().start();
  return node;
}
