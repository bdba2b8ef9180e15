import { goodNightOf } from '#content/goods/goodNight';
import type { Node } from '@/engine/node';
import { purseText } from '@/kit/purse';
import { GameController } from '@/world/control/GameController';
import type { HomeDialog } from '@/world/home/HomeDialog';
import { parents_phase } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { answer } from './answer';
import type { Curtain } from './Curtain';
import { mainLine } from './mainLine';

/** How the sister comes to her first bed: she has looked after it herself, or somebody looks after her. */
const FIRST_NIGHT = { booked: 30_000_230, penniless: 30_000_220 } as const;
/** With this task of the stories the family has land of its own again. */
const HOMESTEAD = 19_028_500;

type NightEnd = (chatId?: number | string) => void;

const isBrother = (): boolean => game.mgrGameRole.gameRoleId === 1;
/** Only the brother lives through the flood. */
const isFlooded = (): boolean => isBrother() && game.mgrCataclysm2.isAterCataclysm();
const hasHomestead = (): boolean => game.mgrPlot.isTaskFinished(HOMESTEAD);
/** Whoever has paid for a bed sleeps in it, and not in the camp. */
const hasRoom = (): boolean => game.mgrHotel.getTodaySelectType() > 0 || (!hasHomestead() && game.mgrRentHouse.getRentHoseId() > 0);
const open = (view: string, context: object) => game.mgrDirector.openDialog(view, context, true);

/** What is paid in the evening, each on a screen that calls `fOnFinished`. A feature adds its line. */
const settlements: readonly { view: string; isDue(): boolean; settled?(): void }[] = [
  { view: 'vFarmWorkerPaySettleDialog', isDue: () => !isFlooded() && game.mgrFarmWorker.getTotalWages() > 0 },
  {
    view: 'vPhoneBillDialog',
    isDue: () =>
      isBrother() &&
      !isFlooded() &&
      game.mgrHouseBuy.getParentsPhase() === parents_phase.rent_house &&
      game.mgrHouseBuy.getLastFinishBillDay() !== game.mgrGameTimer.getCurDayIndex(),
    settled: () => game.mgrHouseBuy.finishBill(),
  },
];

interface Bed {
  isHere(): boolean;
  word: string;
  where?: string;
  /** The room from inside, if he is in it when the day ends. */
  room?(): Node | undefined;
  /** He dreams of who has gone. */
  bRemembers?: boolean;
  /** `bIsThere`: he need not walk home. */
  sleep(done: NightEnd, bIsThere: boolean): void;
}
/** Where the player goes to bed, and how he is told: the first that fits. */
const beds: readonly Bed[] = [
  {
    isHere: () => game.mgrGame.getCurInArea(game.mgrGame.getRolePos())?.name === 'AreaPigFarm',
    word: '时间不早了，得回猪舍休息了，明天再继续工作吧',
    where: '猪舍的草堆，不收钱',
    sleep: (done) => open('vPigHouseLightDialog', { fOnFinished: done }),
  },
  {
    isHere: () => isFlooded() && hasRoom(),
    word: '时间不早了，该回房间休息了，明天再继续重建工作吧',
    bRemembers: true,
    sleep: (done) => game.mgrNight.openNight(done),
  },
  {
    isHere: () => isFlooded() && hasHomestead(),
    word: '时间不早了，得回家园休息了，明天再继续工作吧',
    where: '家园自己的屋里，不收钱',
    room: () => (DialogBase.CUR_VIEWS.vHouseNewBrowsingDialog as HomeDialog | undefined)?.leaveRoom(),
    bRemembers: true,
    sleep: (done, bIsThere) =>
      open('vHouseNewBrowsingDialog', {
        bChangeDay: true,
        bIsThere,
        fOnFinished: wakeAt(() => GameController.ins?.transmitToPos(-5616, -2848), done),
      }),
  },
  {
    isHere: isFlooded,
    word: '时间不早了，得回临时帐篷休息了，明天再继续重建工作吧',
    where: '临时帐篷，不收钱',
    bRemembers: true,
    sleep: (done) =>
      open('vLightEventAfterCataclysmDialog', { fOnFinished: wakeAt(() => GameController.ins?.transmitToFunc('liveType1', -50), done) }),
  },
  {
    isHere: () => true,
    word: '时间不早了，该休息了，不然明天哪有力气打工？',
    sleep: (done) => game.mgrNight.openNight(done),
  },
];
const wakeAt =
  (place: () => void, done: NightEnd): NightEnd =>
  () => {
    place();
    done();
  };
const bed = () => beds.find(({ isHere }) => isHere())!;
/** Whoever is at home when the day ends stays there: the room in which he is. */
export function stay(): string | Node | undefined {
  const { room } = bed();
  return room ? room() : game.mgrNight.stay();
}
/** Where tonight's bed is, what it costs and what it gives. */
export const tellNight = (): string => {
  const { where } = bed();
  return where ? `今晚睡${where}。` : game.mgrNight.tellTonight();
};
/** Nobody has to sleep on a bench tonight. */
export const hasBed = (): boolean => bed() !== beds.at(-1) || game.mgrNight.getPlaces().length > 0;

/** Of one of them a night: the first whose time has come. */
const memories = [
  { isDue: () => game.mgrCataclysm3.isCanEnterGuyuyanMemory(), blackId: 12, view: 'vLoveMemoryGuyuyan1Dialog' },
  { isDue: () => game.mgrCataclysm3.isCanEnterQiyueMemory(), blackId: 13, view: 'vLoveMemoryQiyue1Dialog' },
] as const;
async function remember(): Promise<void> {
  const memory = memories.find(({ isDue }) => isDue());
  if (!memory) return;
  await answer((done) => open('vBlackDescDialog', { blackId: memory.blackId, fOnDialogClose: () => done() }));
  await answer((done) => open(memory.view, { fOnFinished: () => done() }));
}

/** Bills, what the story has for the evening, then the word that ends the day. */
export async function triggerMainLineTask(): Promise<void> {
  for (const { view, isDue, settled } of settlements) {
    if (!isDue()) continue;
    const finish = (done: () => void) => () => {
      settled?.();
      done();
    };
    await answer((done) => open(view, { fOnFinished: finish(done) }));
  }
  await mainLine.receiveInTheEvening();
  await sayGoodNight();
}

/** What the day has brought, and what somebody will ask for. */
function tellAccount(): string {
  const { mgrHouseBuy, mgrGameTimer, mgrPlayerState, mgrTask } = game;
  const day = `今天${mgrHouseBuy.tellMoney([mgrGameTimer.getCurDayIndex()], '块')}，口袋里有${purseText()}块。`;
  const cure = mgrPlayerState.getCureToday();
  return [day, cure && `其中看病花了${cure}块。`, mgrTask.tellDebts()].filter(Boolean).join('\n');
}
/** She sleeps when she knows that he has a bed; from the day on which the parents come, nobody has to write. */
const doesMotherWait = (): boolean => isBrother() && game.mgrHouseBuy.getParentsPhase() === parents_phase.none && hasBed();

async function sayGoodNight(): Promise<void> {
  const content = `${bed().word}\n\n${tellAccount()}`;
  const bWrites = await answer<boolean>((done) => {
    if (!doesMotherWait()) game.mgrTip.alertPrompt('提示', content, '确定', () => done());
    else
      game.mgrTip.alertPrompt2(
        '提示',
        content,
        '给妈发“睡了”',
        '确定',
        () => done(true),
        () => done(),
      );
  });
  if (bWrites) await answer((done) => game.mgrStory.playChat(goodNightOf(game.mgrGameTimer.getCurDayIndex()), () => done()));
}

/** The night itself, in the dark. Answers the chat that wakes the player, or 0. `bIsThere`: he was at home already. */
export async function spendNight(curtain: Curtain, bIsThere: boolean): Promise<number> {
  if (!isBrother() && game.mgrGameTimer.getCurDayIndex() === 1) {
    const story = hasBed() ? FIRST_NIGHT.booked : FIRST_NIGHT.penniless;
    const leave = curtain.paint('corridor');
    await answer((done) => game.mgrStory.playStory(story, '', null, () => done()));
    leave();
  }
  const { sleep, bRemembers } = bed();
  const chatId = await answer<number | string>((done) => sleep(done, bIsThere));
  if (bRemembers) await remember();
  return Number(chatId) || 0;
}
