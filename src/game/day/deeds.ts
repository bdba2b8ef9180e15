import { BIG_POT, FIRESIDE, firesideSeats } from '#content/goods/firesideSeats';
import { brickTitles } from '#content/goods/titles';
import { whoIs } from '#content/goods/whoIs';
import { cfg } from '@/cfg';
import { keepWhole } from '@/engine/text/breakLines';
import { isAround } from '@/zvframework/absences';
import { game } from '@/zvframework/game';
import { tellCall } from './calledIn';

// States go with what they gain: 心态+6. Nobody bites a word in two.
keepWhole([...Object.keys(whoIs), '心态', '饱腹', '健康', '锅盔', '馒头', '肉包', '茶叶蛋', ...brickTitles]);

/** Whose fire it is. */
const HOST = '暖叔';
/** People that are named in the evening. */
const MOST = 3;

/** What is left of the large fish, another thing on each of seven evenings. */
const FISH = [
  '大鱼吃得只剩骨头。',
  '鱼汤泡饭，锅底刮得发亮。',
  '鱼头让来让去，最后谁也没少吃。',
  '大鱼翻了个身，就不见了。',
  '鱼刺排了一碗，谁也没卡着。',
  '鱼尾巴翘出盘子，也没剩下。',
  '大鱼吃完了，盘子不用洗第二遍。',
];

/** Before the sums: what somebody has called for, and what of today he will still know tomorrow. "发卡回家了。永兴银行修好了。见了鲁伯、石大勇。和陆医生、暖叔烤了火。" */
export function tellDeeds(): string {
  const { mgrPlot, mgrTask, mgrCataclysm2, mgrGameTimer, mgrOptions } = game;
  const houses = mgrCataclysm2.rebuiltToday();
  const isDone = (id: number) => mgrOptions.isUsed({ id, once: 'day' });
  const guest = isDone(FIRESIDE) ? firesideSeats[mgrGameTimer.getWeekDay()]!.name : '';
  const done = mgrPlot.doneToday();
  // People of the town with whom he has talked: neither the family, whom he sees every day, nor somebody who only passed, or of whom he has only heard the voice.
  const gone = Object.values(cfg.get_fix_NPC_feedback_db_map()).flatMap(({ npcTag, npcName }) => (isAround(npcTag) ? [] : npcName));
  const met = mgrPlot.metToday().filter((name) => whoIs[name] && !gone.includes(name) && !(guest && [guest, HOST].includes(name)));
  // Nobody is praised in the evening for last night's sleep, or for its bed while he has none for tonight.
  const byDay = done.filter((taskId) => !cfg.get_small_wish_db(taskId)?.bOfNight && !mgrPlot.isForBed(taskId));
  const title = byDay.map((taskId) => cfg.get_plot_main_task_db(taskId)?.title).findLast(Boolean);
  // Who was out to talk with several reads with whom.
  const talked = done.flatMap((taskId) => mgrTask.getTalkedWith(cfg.get_plot_main_task_db(taskId)?.baseTaskId ?? 0));
  const events = done.flatMap((taskId) => cfg.get_small_wish_db(taskId)?.event ?? cfg.get_plot_main_task_db(taskId)?.event ?? []);
  // Whom such a sentence names is not listed once more.
  const told = [...events, game.mgrPerform.tellToday()].filter(Boolean);
  const others = met.filter((name) => !told.some((event) => event.includes(name)));
  // The one whose own story went on today comes first, then who was last.
  const stories = done.map((taskId) => cfg.get_plot_main_task_db(taskId)?.preTitle);
  const goesOn = (name: string) => Number(stories.includes(`${name}：`));
  const named = others.toReversed().sort((a, b) => goesOn(b) - goesOn(a));
  // On such an evening nobody counts whom he has met.
  const call = tellCall(mgrGameTimer.getCurDayIndex());
  const deeds = [
    ...told,
    houses.length > 0 && `${houses.join('、')}修好了。`,
    talked.length > 0 && `和${talked.join('、')}说了话。`,
    talked.length === 0 && others.length > 0 && !call && `见了${named.slice(0, MOST).join('、')}${others.length > MOST ? '他们' : ''}。`,
    game.mgrAtHome.getDaysSinceFeast() === 0 && FISH[mgrGameTimer.getCurDayIndex() % FISH.length],
    isDone(BIG_POT) && '跟大家吃了一锅。',
    guest && `和${guest}、${HOST}烤了火。`,
  ].filter(Boolean);
  return [call, deeds.join('') || (title && `“${title}”，办好了。`)].filter(Boolean).join('\n');
}
