import type { Point } from '@/engine/geometry';
import type { Actor } from '@/world/actors/Actor';
import type { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';

/** Whoever knew the player on foot has one thing to say about it. */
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
  NPCGuDaVuz: '下雨天，捎我一段？',
  NPCqiaoqiyue: '这车有故事。现在加上你了。',
  NPCTingEr: '肩膀放松！开车也要放松！',
  NPCChessCommunicationPart: '开车无悔。看路！',
  NPCGodizhulaotou: '要不起！',
  NPCTony: '风吹的发型，相信我，也不错。',
  NPCFishMan: '这车能装八百斤鱼！……八斤。',
  NPCSweetPotate: '窗户摇上，手别冻着。',
  NPCBaomihua: '啊？你说什么？……真的响！',
  NPCSinger: '小车一响，唱到天亮……又押上了。',
  NPCTangRen: '给，一辆糖的，跟你这辆一样大方。',
  NPCSister: '哥，时速五十八，我数的！',
  NPCMother: '慢点！吃了没？',
  NPCFather: '……嗯。轮胎不错。',
  NPCBrother: '真的？真的是我们的车？',
};
const NEAR = { width: 620, height: 420 } as const;

/** Once for each of them. */
export function greetDriver(world: GameController, { x, y }: Readonly<Point>): void {
  const around = { x: x - NEAR.width / 2, y: y - NEAR.height / 2, ...NEAR };
  const fits = ({ name, opacity, extraActive }: Actor) => words[name] !== undefined && opacity > 0 && extraActive && !game.mgrCar.isGreeted(name);
  const [somebody] = world.actorsIn(around, fits);
  if (!somebody) return;
  game.mgrCar.greet(somebody.name);
  somebody.playBubble(words[somebody.name]!);
}
