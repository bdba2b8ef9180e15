import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import { LOVER_NPC_ID } from './LOVER_NPC_ID';

const { TingEr, GuDaVuz, QiaoQiYue } = LOVER_NPC_ID;

interface Bride {
  /** Her figure in the wedding dress. */
  dress: string;
  /** Story ids: at the counter, and with the certificate. */
  counter: number;
  certificate: number;
  /** Item ids: the photo, the certificate, and her keepsake. */
  keepsakes: readonly [number, number, number];
  /** Id of the scene with the feast in the street. */
  feast: number;
  /** Her words about their number in the queue. */
  waits: string;
}
const brides: Readonly<Record<number, Bride>> = {
  [TingEr]: {
    dress: 'NPCTingErBride',
    counter: 19027150,
    certificate: 19027170,
    keepsakes: [10002721, 10002724, 10002728],
    feast: 2,
    waits: '号说它不急，它的边都没卷！',
  },
  [GuDaVuz]: {
    dress: 'NPCGuDaVuzBride',
    counter: 19027470,
    certificate: 19027480,
    keepsakes: [10002722, 10002725, 10002729],
    feast: 3,
    waits: '三十七对，不多。……好多！',
  },
  [QiaoQiYue]: {
    dress: 'NPCqiaoqiyueBride',
    counter: 19027670,
    certificate: 19027680,
    keepsakes: [10002723, 10002726, 10002730],
    feast: 4,
    waits: '纸是新的，队是真的。排吧。',
  },
};
export const brideOf = (npcId: number): Bride | undefined => brides[npcId];
/** Gives the groom a happy face. From the counter on, `dressUp` gives him a suit as well. */
export const beam = (groom: Spine): void => game.mgrEmote.changeRoleEmote(groom.skeleton, 9702);
export const SUIT = 'normal008';
export function dressUp(groom: Spine): void {
  groom.trySetSkin(SUIT);
  beam(groom);
}

/** Returns the figure of a heroine in her everyday clothes. */
export const everyday = (npcId: number): string => cfg.get_plot_npc_db(npcId)?.spineId ?? '';

/** Whether the couple has been through the whole visit to the registry office. */
export function isMarried(): boolean {
  const keepsake = brideOf(game.mgrLove.getFinalLoverId())?.keepsakes[2];
  return keepsake !== undefined && game.mgrBag.getItemAmountIncludeWarehouse(keepsake) > 0;
}
/** Returns the text with 妈妈 and 爸爸 for the player's parents if the couple is married, because they are her parents now, too. */
export const asFamily = (says: string): string => (isMarried() ? says.replaceAll('阿姨', '妈妈').replaceAll('叔叔', '爸爸') : says);
/** Opens the registry office. The feast in the street follows. */
export function marry(): void {
  const { mgrDirector, mgrLove, mgrPerform } = game;
  const bride = brideOf(mgrLove.getFinalLoverId());
  if (!bride) return;
  const fOnDialogClose = (): void => {
    if (isMarried() && !mgrPerform.isScriptPlayed(bride.feast)) mgrPerform.playScript(bride.feast);
  };
  mgrDirector.openDialog('vLoveMarryDialog', { fOnDialogClose }, true);
}
