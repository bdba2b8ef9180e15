import { game } from '@/zvframework/game';
import { answer } from './answer';
import { mainLine } from './mainLine';

/** The sister tells how she came here. */
const FIRST_NIGHT = 30_000_220;

const isBrother = (): boolean => game.mgrGameRole.gameRoleId === 1;
const isInPigFarm = (): boolean => game.mgrGame.getCurInArea(game.mgrGame.getRolePos())?.name === 'AreaPigFarm';

/** What is paid in the evening, each on a screen that calls `fOnFinished`. */
const settlements: readonly { view: string; isDue(): boolean; settled?(): void }[] = [
  { view: 'vFarmWorkerPaySettleDialog', isDue: () => game.mgrFarmWorker.getTotalWages() > 0 },
];

/** Bills, what the story has for the evening, then the word that ends the day. */
export async function closeDay(): Promise<void> {
  for (const { view, isDue, settled } of settlements) {
    if (!isDue()) continue;
    await answer((done) => game.mgrDirector.openDialog(view, { fOnFinished: () => done() } as object, true));
    settled?.();
  }
  await mainLine.receiveInTheEvening();
  const word = isInPigFarm() ? '时间不早了，得回猪舍休息了，明天再继续工作吧' : '时间不早了，该休息了，不然明天哪有力气打工？';
  await answer((done) => game.mgrTip.alertPrompt('提示', word, '确定', () => done()));
}

/** The night itself, in the dark. Answers the chat that wakes the player, or 0. */
export async function spendNight(): Promise<number> {
  if (!isBrother() && game.mgrGameTimer.getCurDayIndex() === 1) await answer((done) => game.mgrStory.playStory(FIRST_NIGHT, '', null, () => done()));
  const chatId = await answer<number | string>((done) => {
    if (isInPigFarm()) game.mgrDirector.openDialog('vPigHouseLightDialog', { fOnFinished: done } as object, true);
    else game.mgrNight.openNight(done);
  });
  return Number(chatId) || 0;
}
