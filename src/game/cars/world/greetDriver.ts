import type { Point } from '@/engine/geometry';
import { ACTOR_TYPE, type Actor } from '@/world/actors/Actor';
import type { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { randomOne } from '@/zvframework/tools/random';
import { CarBase } from './CarBase';

/** By neighbour: what they say when they first see the player in a car. */
const words: Record<string, string> = {
  NPCHotel: '今晚不住啦？',
  NPCGongtou: '这得搬多少砖？',
  NPCBrickWorker1: '哈哈哈……喇叭比我笑得还响！',
  NPCBrickWorker3: '有顶！下雨都不怕！',
  NPCBaozi: '开慢点，蒸汽看不见路！',
  NPCNoodles: '停车，加不加辣？',
  NPCStore: '哎哟！贵客！……这回是真贵。',
  NPCYiSheng: '安全带！',
  NPCGuokui: '（啪！）好车！（啪！）',
  NPCBeggar: '我以前也有一辆。别问。',
  NPCDrivingCoach: '好车！……这回连人也夸了。',
  NPCRepair: '（咚咚）这声音，我认得，是发动机。',
  NPCGuDaVuz: '哪天下雨，捎我一段？',
  NPCqiaoqiyue: '这车有故事。现在加上你了。',
  NPCTingEr: '肩膀放松！开车也要放松！',
  NPCChessCommunicationPart: '开车无悔。看路！',
  NPCGodizhulaotou: '要不起！',
  NPCTony: '风吹的发型，相信我，也不错。',
  NPCFishMan: '这车能装八百斤鱼！……八斤。',
  NPCSweetPotate: '开慢点，红薯还烫着呢。',
  NPCBaomihua: '啊？你说什么？……真的响！',
  NPCSinger: '小车一响，唱到天亮……又押上了。',
  NPCTangRen: '给，一辆糖的，跟你这辆一样大方。',
  NPCSister: '哥，时速五十八，我数的！',
  NPCMother: '慢点！吃了没？',
  NPCFather: '……嗯。轮胎不错。',
  NPCBrother: '真的？真的是我们的车？',
};
const NEAR = { width: 620, height: 420 } as const;
/** Map units from the middle of the car to the point ahead where people are in its way. */
const AHEAD = 110;
/** Map units: size of the area round that point. */
const CLOSE = 70;
const HONK_INTERVAL = 4;
const MIN_HONK_SPEED = 80;
const startled = ['哎哟！', '看路！', '我先来的！', '喇叭挺好听。', '让，让，这就让。'] as const;

const around = ({ x, y }: Readonly<Point>, width: number, height: number) => ({ x: x - width / 2, y: y - height / 2, width, height });
const isThere = ({ opacity, extraActive }: Actor): boolean => opacity > 0 && extraActive;

/** Lets a neighbour near the car greet the player, each once in a life. */
export function greetDriver(world: GameController, car: Readonly<Point>): void {
  const [somebody] = world.actorsIn(
    around(car, NEAR.width, NEAR.height),
    (actor) => words[actor.name] !== undefined && isThere(actor) && !game.mgrCar.isGreeted(actor.name),
  );
  if (!somebody) return;
  game.mgrCar.greet(somebody.name);
  somebody.playBubble(words[somebody.name]!);
}

/** Honks at people ahead of the car. Returns the time of the last honk. */
export function honkAhead(world: GameController, car: CarBase, lastTime: number): number {
  const speed = Math.hypot(car.going.x, car.going.y);
  if (speed < MIN_HONK_SPEED || world._curTime_ - lastTime < HONK_INTERVAL) return lastTime;
  const bumper = { x: car.x + (car.going.x / speed) * AHEAD, y: car.y + (car.going.y / speed) * AHEAD };
  const [somebody] = world.actorsIn(
    around(bumper, CLOSE, CLOSE),
    (actor) => actor.type === ACTOR_TYPE.DYNAMIC && isThere(actor) && actor !== world.role && !(actor instanceof CarBase),
  );
  if (!somebody) return lastTime;
  car.honk();
  somebody.playBubble(randomOne(startled)!);
  return world._curTime_;
}
