import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import { LOVER_NPC_ID } from './LOVER_NPC_ID';

const { TingEr, GuDaVuz, QiaoQiYue } = LOVER_NPC_ID;

interface Bride {
  /** How she looks on the day. */
  dress: string;
  /** What is told at the counter, and when they get the certificate. */
  counter: number;
  certificate: number;
  /** The photograph, the certificate, and what she keeps of the day. */
  keepsakes: readonly [number, number, number];
  /** The feast in the street. */
  feast: number;
  /** What she says to the number that they have drawn. */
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
/** His face on the day; and from the counter on, his suit, too. */
export const beam = (groom: Spine): void => game.mgrEmote.changeRoleEmote(groom.skeleton, 9702);
export const SUIT = 'normal008';
export function dressUp(groom: Spine): void {
  groom.trySetSkin(SUIT);
  beam(groom);
}

/** As on any other day. */
export const everyday = (npcId: number): string => cfg.get_plot_npc_db(npcId)?.spineId ?? '';

/** They have been to the registry, and to the end of it. */
export function isMarried(): boolean {
  const keepsake = brideOf(game.mgrLove.getFinalLoverId())?.keepsakes[2];
  return keepsake !== undefined && game.mgrBag.getItemAmountIncludeWarehouse(keepsake) > 0;
}
/** To the registry; and when they come out, the whole street has been waiting. */
export function marry(): void {
  const { mgrDirector, mgrLove, mgrPerform } = game;
  const bride = brideOf(mgrLove.getFinalLoverId());
  if (!bride) return;
  const fOnDialogClose = (): void => {
    if (isMarried() && !mgrPerform.isScriptPlayed(bride.feast)) mgrPerform.playScript(bride.feast);
  };
  mgrDirector.openDialog('vLoveMarryDialog', { fOnDialogClose }, true);
}
