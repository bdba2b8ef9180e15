import { BIG_POT, FIRESIDE, firesideSeats } from '#content/goods/firesideSeats';
import { brickTitles } from '#content/goods/titles';
import { whoIs } from '#content/goods/whoIs';
import { cfg } from '@/cfg';
import { keepWhole } from '@/engine/text/breakLines';
import { isAround } from '@/zvframework/absences';
import { game } from '@/zvframework/game';
import { tellCall } from './calledIn';

// Line breaks never split these words.
keepWhole([...Object.keys(whoIs), '心态', '饱腹', '健康', '锅盔', '馒头', '肉包', '茶叶蛋', ...brickTitles]);

/** The man who keeps the fire in the street. */
const HOST = '暖叔';
const MAX_NAMES = 3;

/** Sentences about the large fish, a different one on each of seven evenings. */
const FISH = [
  '大鱼吃得只剩骨头。',
  '鱼汤泡饭，锅底刮得发亮。',
  '鱼头让来让去，最后谁也没少吃。',
  '大鱼翻了个身，就不见了。',
  '鱼刺排了一碗，谁也没卡着。',
  '鱼尾巴翘出盘子，也没剩下。',
  '大鱼吃完了，盘子不用洗第二遍。',
];

/**
 * Returns the first part of the evening account: the debt that was collected, and the events of the day that are worth remembering, such as
 * "发卡回家了。永兴银行修好了。见了鲁伯、石大勇。和陆医生、暖叔烤了火。"
 */
export function tellDeeds(): string {
  const { mgrPlot, mgrTask, mgrCataclysm2, mgrGameTimer, mgrOptions } = game;
  const houses = mgrCataclysm2.rebuiltToday();
  const isDone = (id: number) => mgrOptions.isUsed({ id, once: 'day' });
  const guest = isDone(FIRESIDE) ? firesideSeats[mgrGameTimer.getWeekDay()]!.name : '';
  const done = mgrPlot.doneToday();
  // People in town whom the player has talked to. Left out: the family, people without a name, and those who have left and were only heard.
  const gone = Object.values(cfg.get_fix_NPC_feedback_db_map()).flatMap(({ npcTag, npcName }) => (isAround(npcTag) ? [] : npcName));
  const met = mgrPlot.metToday().filter((name) => whoIs[name] && !gone.includes(name) && !(guest && [guest, HOST].includes(name)));
  // Steps about sleeping or finding a bed aren't named, because they belong to another night.
  const byDay = done.filter((taskId) => !cfg.get_small_wish_db(taskId)?.bOfNight && !mgrPlot.isForBed(taskId));
  const title = byDay.map((taskId) => cfg.get_plot_main_task_db(taskId)?.title).findLast(Boolean);
  // For steps that ask the player to talk to several people, the account names these people.
  const talked = done.flatMap((taskId) => mgrTask.getTalkedWith(cfg.get_plot_main_task_db(taskId)?.baseTaskId ?? 0));
  const events = done.flatMap((taskId) => cfg.get_small_wish_db(taskId)?.event ?? cfg.get_plot_main_task_db(taskId)?.event ?? []);
  // People whom these sentences already name aren't listed again.
  const told = [...events, game.mgrPerform.tellToday()].filter(Boolean);
  const others = met.filter((name) => !told.some((event) => event.includes(name)));
  // First come people whose own story went on today, then those the player met last.
  const stories = done.map((taskId) => cfg.get_plot_main_task_db(taskId)?.preTitle);
  const goesOn = (name: string) => Number(stories.includes(`${name}：`));
  const named = others.toReversed().sort((a, b) => goesOn(b) - goesOn(a));
  // On an evening with a debt the list of people is left out.
  const call = tellCall(mgrGameTimer.getCurDayIndex());
  const deeds = [
    ...told,
    houses.length > 0 && `${houses.join('、')}修好了。`,
    talked.length > 0 && `和${talked.join('、')}说了话。`,
    talked.length === 0 && others.length > 0 && !call && `见了${named.slice(0, MAX_NAMES).join('、')}${others.length > MAX_NAMES ? '他们' : ''}。`,
    game.mgrAtHome.getDaysSinceFeast() === 0 && FISH[mgrGameTimer.getCurDayIndex() % FISH.length],
    isDone(BIG_POT) && '跟大家吃了一锅。',
    guest && `和${guest}、${HOST}烤了火。`,
  ].filter(Boolean);
  return [call, deeds.join('') || (title && `“${title}”，办好了。`)].filter(Boolean).join('\n');
}
