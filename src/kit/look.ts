import { POST_EQUIP_TYPE } from '#content/town/letters';
import { game } from '@/zvframework/game';
import { Spine } from '@/zvframework/Spine';

/** Clothes, hair and face of a player, by ids; 0 for nothing of that kind. */
export interface Look {
  headwearId: number;
  clothId: number;
  emoteId: number;
  hairStyle: number;
  hairDyeId: number;
}

const idOf = (value: unknown): number => (Number(value) > 0 ? Math.floor(Number(value)) : 0);

/**
 * Reads the look of another player who has written a letter or is in a group: `[[type, id], …]`. Returns null for any other text, because it comes
 * from outside.
 */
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
  return { headwearId: idBy(headwear), clothId: idBy(cloth), emoteId: idBy(emote), hairStyle: idBy(hairStyle), hairDyeId: idBy(hairDye) };
}
/** Reads a look from a ranking: headwear, clothes, hair, its colour and the face, with `_` between them. */
export function lookOfRank(clothStr: string): Look {
  const [headwearId = 0, clothId = 0, hairStyle = 0, hairDyeId = 0, emoteId = 0] = clothStr.split('_').map(idOf);
  return { headwearId, clothId, emoteId, hairStyle, hairDyeId };
}

/** Returns what the player wears now. */
export const ownLook = (): Look => {
  const { mgrGame, mgrHaircut, mgrEmote } = game;
  return {
    headwearId: mgrGame.getCurHeadwearId(),
    clothId: mgrGame.getCurClothId(),
    emoteId: mgrEmote.getCurEmoteId(),
    hairStyle: mgrHaircut.getRoleHairStyle(),
    hairDyeId: mgrHaircut.getCurHairDyeId(),
  };
};

/** Dresses a figure of the player with this look. */
export function wearLook(figure: Spine, look: Look): void {
  const skin = game.mgrGame.getRoleSkinByClothId(look.clothId, look.headwearId);
  figure.trySetSkin(skin);
  figure.waitLoadingFinished(() => {
    if (!figure.isValid || figure.skeleton.skin !== skin) return;
    game.mgrHaircut.changeRoleHeadwearById(figure.skeleton, look.headwearId);
    game.mgrHaircut.changeRoleHairByIds(figure.skeleton, false, skin, look.hairStyle, look.hairDyeId);
    game.mgrEmote.changeRoleEmote(figure.skeleton, look.emoteId);
  });
}

/** Dresses a figure in work clothes, with the player's own hair where they leave it visible. */
export function wearUniform(figure: Spine, skin: string): void {
  figure.trySetSkin(skin);
  game.mgrHaircut.changeRoleHair(figure.skeleton, false, skin);
}
/**
 * The player in work clothes, with the hair of today: `playerIn('cook')`. `wearUniform` dresses a figure that is there already.
 * @piece screens
 */
export function playerIn(skin: string): Spine {
  const figure = new Spine(game.mgrGameRole.figure);
  wearUniform(figure, skin);
  return figure;
}
