import { longRest } from '#content/goods/longRest';
import { cfg } from '@/cfg';
import { GameController } from '@/world/control/GameController';
import { comforts } from '@/world/home/comforts';
import { trips } from '@/world/trips';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { isInReachToday, leadTo, wayTo, whyNotNow } from '@/zvframework/leadTo';
import { formatNumToStr } from '@/zvframework/tools/texts';

/** Questions that are asked before some buttons act. */

/** `BUNS`: a stall that sells food all day. `BUN_PRICE`: 元 for its cheapest filling food. */
const [BUNS, BUN_PRICE] = ['NPCBaozi', 2] as const;
/** Fullness from which on the player has surely had supper. */
const FULL_FROM = 80;

/** Asks whether to end the day. `at`: the `live_type` of the bed whose door the player used; 0 lets them choose. */
export function endToday(at = 0): void {
  const { mgrDay, mgrNight, mgrTask, mgrTip } = game;
  const { busy } = trips;
  // Jobs that end by themselves with the day needn't be finished first.
  if (busy && !busy.end) mgrTip.showMsgTip(busy.tip!);
  else if (!mgrNight.hasBed() || (!mgrNight.hasOpenBed() && !mgrTask.tellToFetch())) offerBed();
  else {
    const [keep, instead] = busy ? ['接着干'] : game.mgrTask.tellBankErrand() ? TO_BANK : (game.mgrLove.mealInstead() ?? supperInstead());
    const guest = game.mgrLove.tellGuest();
    const words = `${mgrDay.tellWork()}是否结束今天?\n${tellEvening()}${guest}${tellPurse()}${mgrDay.tellUndone()}\n${mgrNight.tellTonight(at)}`;
    const goToBed = () => mgrDay.goToBed(at);
    // If nobody waits for the player, ending the day is the highlighted answer.
    if (busy || instead || guest) mgrTip.alertLoss('结束今天', words, keep, '结束', goToBed, instead);
    else mgrTip.alertPrompt2('结束今天', words, keep, '结束', null, goToBed);
  }
}

const TO_BANK = ['去银行', () => game.mgrTask.leadToBank()] as const;

/** Returns the button that leads to supper: at home, from the bag or at the stall. Otherwise one to play on. */
function supperInstead(): [button: string, go?: () => void] {
  const { mgrDirector, mgrNight } = game;
  const { house, goIn } = findTable() ?? {};
  if (house) return ['回家吃饭', () => leadTo(house, house, () => goIn?.(true))];
  const itemId = mgrNight.findSupper();
  if (itemId) return ['先吃一口', () => mgrDirector.openDialog('vBagDialog', { itemId })];
  const bBuys = mgrNight.wakesHungry() && game.mgrBag.gold >= BUN_PRICE && !whyNotNow(BUNS) && isInReachToday(BUNS, BUN_PRICE);
  return bBuys ? ['去买个包子', () => leadTo(BUNS)] : ['继续游戏'];
}

const isFed = (): boolean => game.mgrPlayerState.getStateNumByType(E_PLAYER_STATE.full) >= FULL_FROM;
/** The home where supper waits, if the player is elsewhere and can get there in time. A player who is full only goes there for company. */
function findTable() {
  const { mgrNight, mgrBrother, mgrHouseBuy } = game;
  if (!comforts.isSupperTime() || mgrNight.getHere()) return undefined;
  const table = mgrNight.getPlaces().findLast(({ goIn }) => goIn);
  if (!table?.house || !isInReachToday(table.house)) return undefined;
  return isFed() && !mgrBrother.isWithHer() && !mgrHouseBuy.isFamilyIn(table.type) ? undefined : table;
}

/** Names what the player would miss this evening: supper with the family, or else the next event in town. */
function tellEvening(): string {
  const { mgrGameTimer, mgrPlot, mgrBrother } = game;
  const bBrother = mgrBrother.isWithHer();
  const tonight = mgrPlot
    .getAllNeedShowTaskIds()
    .map(({ curTaskId }) => curTaskId)
    .filter((id) => cfg.get_small_wish_db(id)?.bEvening && mgrPlot.isTaskExecuting(id) && !mgrPlot.whyTaskWaits(id));
  const table = findTable();
  if (table && bBrother) return isFed() ? '小满说，饱了也能回家再坐会儿。\n' : '小满等着跟你回家吃饭。\n';
  if (table && game.mgrHouseBuy.isFamilyIn(table.type)) return isFed() ? '家里给你留着一双筷子。\n' : '家里的晚饭还没吃。\n';
  if (table) return '晚饭还没吃。\n';
  const ahead = mgrPlot.eveningAhead().filter(({ taskId }) => !mgrPlot.isTooLate(taskId));
  const [next] = [...tonight.map((taskId) => ({ taskId, hour: 0 })), ...ahead];
  return next ? `今晚${next.hour > mgrGameTimer.getHour() ? `${next.hour}点` : ''}还能${cfg.get_plot_main_task_db(next.taskId)!.shortDesc}。\n` : '';
}

/** Says how much of today's savings for the first debt is missing, if the player can do something about it. */
const tellPurse = (): string => (game.mgrTask.lacksToday() ? `${game.mgrTask.tellTonight()}。\n` : '');

/** Tells a player without a bed where to find one, and leads there if they can pay. */
function offerBed(): void {
  const { mgrDay, mgrHotel, mgrNight, mgrTask, mgrTip } = game;
  const bFree = mgrHotel.canSleepTonight();
  const first = `${mgrDay.tellWork()}${tellEvening()}${game.mgrLove.tellGuest(!bFree)}${tellPurse()}${mgrDay.tellUndone()}`;
  const free = mgrHotel.tellFreeBed();
  const words = `${first && `${first}\n`}${mgrNight.tellTonight()}${free && `\n\n${free}`}`;
  const [button, go] = mgrTask.tellBankErrand() ? TO_BANK : bFree ? mgrHotel.way : (game.mgrLove.mealInstead() ?? supperInstead());
  mgrTip.alertPrompt2('今晚还没有床', words, '睡长椅', button, () => mgrDay.goToBed(), go ?? null);
}
/** Whether the player can wait for the evening: it is afternoon and they aren't busy. */
export function mayWait(): boolean {
  return game.mgrNight.isAfternoon() && trips.hudState === 'bDefault' && !trips.busy;
}
type Instead = readonly [button: string, go: () => void] | undefined;
const toWork = (): Instead =>
  game.mgrTask.lacksToday() && wayTo('workForToday') ? ['去干活', () => game.mgrPlot.leadToWork('workForToday')] : undefined;
const toMeal = (): Instead => {
  const [label, go] = game.mgrLove.mealInstead() ?? [];
  return label && go ? [label, go] : undefined;
};
const toBed = (): Instead => (!game.mgrNight.hasBed() && game.mgrHotel.canSleepTonight() ? game.mgrHotel.way : undefined);
/** Names a task on the card that will be over by the evening. */
function tellLapses(): string {
  const { mgrDay, mgrPlot } = game;
  const endsBefore = (id: number) => (cfg.get_small_wish_db(id)?.until ?? Infinity) <= mgrDay.BEDTIME && mgrPlot.isTaskExecuting(id);
  const [lapses] = mgrPlot.getCard().filter(endsBefore);
  return lapses ? `“${cfg.get_plot_main_task_db(lapses)!.title}”只到${mgrDay.BEDTIME}点。` : '';
}
/** Shows where the player sleeps. If today's savings or a bed are missing, it offers to lead there instead. */
function tellUntilEvening(title: string, instead: Instead, more = ''): void {
  const { mgrNight } = game;
  const words = [mgrNight.tellBed(), more, !mgrNight.hasBed() && game.mgrHotel.tellFreeBed()].filter(Boolean).join('\n');
  mgrNight.tellUntilBed(title, words, instead);
}
export const waitForEvening = (): void =>
  tellUntilEvening(longRest.name, toMeal() ?? toWork() ?? toBed(), `${game.mgrLove.tellGuest()}${tellLapses()}`.trim());
/** Says where the player sleeps tonight, from which hour on, and why there. */
export const explainLodging = (): void => tellUntilEvening('今晚睡哪儿', toBed() ?? toWork(), game.mgrOpening.tellHome());

/** Explains a missed instalment: its consequences, and where to pay it. */
export function explainBrokenPromise(): void {
  const { mgrHouseBuy, mgrTip } = game;
  const loan = mgrHouseBuy.getInInstallmentHouseInfo();
  const auction = mgrHouseBuy.getAuction();
  if (auction) {
    const { dayIndex, proceeds } = auction;
    const rest = proceeds > 0 ? `剩下的${formatNumToStr(proceeds)}元给了您` : '一分没剩';
    const sale = dayIndex > 0 ? `第${dayIndex}天，房子法拍了：卖的钱先还贷款，${rest}。` : '房子法拍了，卖的钱还了贷款。';
    const news = `${sale}\n现在不欠银行，可这条记录一直留着：坐不了地铁，也不能分期买房。走路和付全款，照旧欢迎。`;
    mgrTip.alertPrompt('失信记录', news, '知道了');
    return;
  }
  if (!loan) return;
  const { periodPrice, sellDayIndex } = loan;
  const news = `有一期房贷没交：${periodPrice}元。现在坐不了地铁；第${sellDayIndex}天早上，房子就要法拍，这条记录也就再销不掉了。趁早去永兴银行补上。`;
  mgrTip.alertPrompt2('失信记录', news, '知道了', TO_BANK[0], null, TO_BANK[1]);
}

/** Takes a player who is stuck back to the bus stop, once a day. */
export function breakAway(): void {
  const { mgrGameTimer, mgrTip } = game;
  if (mgrGameTimer.bTodayUseBreakAway) {
    mgrTip.showMsgTip('今天已经脱困过一次了!');
    return;
  }
  mgrTip.alertPrompt2('脱困', '卡住了吗？可以回到钟楼站，每天一次。', '算了', '回车站', null, () => {
    mgrGameTimer.bTodayUseBreakAway = true;
    trips.end('teleport');
    GameController.ins?.transmitToFunc('role');
  });
}

export function backToTitle(): void {
  const leave = () => {
    game.mgrRecord.forceRecord();
    game.mgrDirector.warpSceneWithEffect('vHubScene');
  };
  if (game.mgrRecord.forceRecord()) game.mgrTip.alertPrompt2('回到标题', '进度已经保存，回到标题画面吗？', '继续玩', '回标题', null, leave);
  else game.mgrTip.alertLoss('回到标题', '存档写不进去：关掉页面，没存上的就没了。\n还要回到标题画面吗？', '继续玩', '回标题', leave);
}

export function giveUpChallenge(): void {
  const giveUp = () => game.mgrGameTimer.finishChallenge(false);
  game.mgrTip.alertLoss('放弃挑战', '挑战中的这几天会作废，原来的生活原样等着你。', '继续挑战', '放弃', giveUp);
}

export function openCloudStorage(): void {
  const { mgrSdk, mgrTip } = game;
  game.mgrGuide.trySendMsg('vGameScene.buttonCloudStorage.click');
  if (mgrSdk.bUserIsLogin) game.mgrDirector.openDialog('vCloudStorageUploadDialog');
  else mgrTip.alertPrompt2('提示', '检测到您还没有登录,登录后可使用云存档手动上传', '暂不登录', '登录', null, () => mgrSdk.userLogin());
}

/** Not in the seven-day challenge, because the gifts are for the player's usual life. */
export function openGiftCodes(): void {
  if (game.mgrGameTimer.isInChallenge()) game.mgrTip.showMsgTip('挑战模式中不能使用!');
  else game.mgrDirector.openDialog('vCdkDialog');
}

export function tellLicence(): void {
  game.mgrTip.alertPrompt('出版信息', game.mgrSdk.baseChannelInfo.licenceInfo ?? '', '知道了');
}

/** The New Year street opens with a step of the story. */
export function visitNewYear(): void {
  if (game.mgrNewYear2024.isStreetOpen()) game.mgrDirector.openDialog('v2024YearActivityDialog');
  else game.mgrTip.showMsgTip('需要先完成新年任务才能前往新年街哦!');
}
