import { POST_EQUIP_TYPE } from '#content/town/letters';
import { game } from '@/zvframework/game';
import { Spine } from '@/zvframework/Spine';

/** What another player wears, by ids; 0: nothing of that kind. */
export interface Look {
  headwear: number;
  cloth: number;
  emote: number;
  hairStyle: number;
  hairDye: number;
}

const idOf = (value: unknown): number => (Number(value) > 0 ? Math.floor(Number(value)) : 0);

/** As letters and groups carry it: `[[type, id], …]`. Nothing for a text that is no such list: others write it. */
export function lookOfList(equipIds: string): Look | null {
  let pairs: unknown;
  try {
    pairs = JSON.parse(equipIds);
  } catch {
    return null;
  }
  if (!Array.isArray(pairs)) return null;
  const idBy = (type: number) => idOf(pairs.find((pair) => Array.isArray(pair) && pair[0] === type)?.[1]);
  const { headwear, cloth, emote, hairStyle, hairDye } = POST_EQUIP_TYPE;
  return { headwear: idBy(headwear), cloth: idBy(cloth), emote: idBy(emote), hairStyle: idBy(hairStyle), hairDye: idBy(hairDye) };
}
/** As rank boards carry it: headwear, clothes, hair, its colour and the face, with `_` between them. */
export function lookOfRank(clothStr: string): Look {
  const [headwear = 0, cloth = 0, hairStyle = 0, hairDye = 0, emote = 0] = clothStr.split('_').map(idOf);
  return { headwear, cloth, emote, hairStyle, hairDye };
}

/** What the player wears now. */
export const ownLook = (): Look => {
  const { mgrGame, mgrHaircut, mgrEmote } = game;
  return {
    headwear: mgrGame.getCurHeadwearId(),
    cloth: mgrGame.getCurClothId(),
    emote: mgrEmote.getCurEmoteId(),
    hairStyle: mgrHaircut.getRoleHairStyle(),
    hairDye: mgrHaircut.getCurHairDyeId(),
  };
};

/** Dresses a figure of the role as somebody else. */
export function wearLook(figure: Spine, look: Look): void {
  const skin = game.mgrGame.getRoleSkinByClothId(look.cloth, look.headwear);
  figure.trySetSkin(skin);
  figure.waitLoadingFinished(() => {
    if (!figure.isValid || figure.skeleton.skin !== skin) return;
    game.mgrHaircut.changeRoleHeadwearById(figure.skeleton, look.headwear);
    game.mgrHaircut.changeRoleHairByIds(figure.skeleton, false, skin, look.hairStyle, look.hairDye);
    game.mgrEmote.changeRoleEmote(figure.skeleton, look.emote);
  });
}

/** In the clothes of a trade, and with the player's own hair wherever they leave it to be seen. */
export function wearUniform(figure: Spine, skin: string): void {
  figure.trySetSkin(skin);
  game.mgrHaircut.changeRoleHair(figure.skeleton, false, skin);
}
/** The player at work. */
export function playerIn(skin: string): Spine {
  const figure = new Spine(game.mgrGameRole.figure);
  wearUniform(figure, skin);
  return figure;
}
