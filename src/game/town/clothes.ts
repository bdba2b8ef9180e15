import { people } from '#content/town/people';
import { cfg } from '@/cfg';
import { SPINE_DB_ID } from '@/cfgIds';
import { ASSET, assets } from '@/engine/assets';
import type { Skeleton } from '@/engine/skeleton';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { Spine } from '@/zvframework/Spine';
import { slot } from '@/zvframework/slot';
import { randomOne } from '@/zvframework/tools/random';
import { tryChangeRoleToTall } from './height';
import { town } from './townRecord';
import { wear } from './wear';

const PLAIN = 'normal';
const HEADWEAR = 'maozi';
const HAIR = 'tou';

const forNow = slot.memory(() => ({
  /** Clothes for a scene, by the feature that has put them on. The last one counts. */
  skins: new Map<string, string>(),
  /** Headwear for a scene, in place of the player's own; 0 for none. */
  headwearId: 0,
}));
/** A figure with all pictures of headwear, loaded once and kept. */
let hatStand: Spine | null = null;

export function openClothes(): void {
  hatStand ??= game.mgrPool.get('spine', SPINE_DB_ID.kzhujue_maozi);
  MsgHandler.sendMsg('MSG_CLOTH_CHANGE');
}

// ——— worn clothes

export const getCurClothId = (): number => town.record.clothId;
/** Changes the clothes. Their buffs hold only while they are worn. */
export function setClothId(id: number): void {
  for (const buff of cfg.get_role_cloth_db(town.record.clothId)?.buffIds ?? []) game.mgrBuff.removeBuff(buff);
  for (const buff of cfg.get_role_cloth_db(id)?.buffIds ?? []) game.mgrBuff.addBuff(buff);
  town.record.clothId = id;
  game.mgrGame.saveRecord();
  MsgHandler.sendMsg('MSG_CLOTH_CHANGE');
}
/** Returns 0 for a hat or cloak that isn't in the bag any more, because it can be sold, given away or stolen. */
const ifHeld = (id: number): number => (id && game.mgrBag.getItemAmount(id) >= 1 ? id : 0);
export const getCurHeadwearId = (): number => forNow.headwearId || ifHeld(town.record.headwearId);
export function setHeadwearId(id: number): void {
  town.record.headwearId = id;
  game.mgrGame.saveRecord();
}
export const getCurCloakId = (): number => ifHeld(town.record.cloakId);
export function setCloakId(id: number): void {
  town.record.cloakId = id;
  game.mgrGame.saveRecord();
}

/** Whether a hat or cloak is being worn: then it can't be sold. */
export const isWorn = (itemId: number): boolean => itemId === getCurHeadwearId() || itemId === getCurCloakId();

/** Puts on clothes for a scene or a shift. The same `owner` takes them off with an empty name. */
export function setTempSkin(name: string, owner = ''): void {
  forNow.skins.delete(owner);
  if (name) forNow.skins.set(owner, name);
}
export function setTempHeadwearId(id: number): void {
  forNow.headwearId = id;
}

// ——— look of the figure

export const getRoleSkinByClothId = (clothId: number, _headwearId = 0): string => cfg.get_role_cloth_db(clothId)?.skinName ?? PLAIN;
export const getCurRoleSkin = (): string => [...forNow.skins.values()].at(-1) ?? getRoleSkinByClothId(town.record.clothId);

/** Dresses any figure of the player as the player is dressed now. Cheap when nothing has changed. */
export function tryUpdateRoleAppearance(figure: Spine): void {
  figure.trySetSkin(getCurRoleSkin());
  changeRoleHeadwear(figure.skeleton);
  tryChangeRoleToTall(figure);
  game.mgrEmote.changeRoleEmote(figure.skeleton);
}
/**
 * Shows headwear, by default the player's own, and the hair that fits under it. Clothes with a hat of their own have no hair, and get no headwear.
 */
export function changeRoleHeadwear(skeleton: Skeleton, id = getCurHeadwearId()): void {
  const hair = skeleton.getAttachment(HAIR, 'hair');
  const row = hair && !assets.exists(hair.picture, ASSET.spriteFrame) ? undefined : cfg.get_role_headwear_db(id);
  wear(skeleton, HEADWEAR, row && hatStand?.skeleton.getAttachment(row.slotName, row.attName));
  game.mgrHaircut.changeRoleHair(skeleton, row?.bCoversHair ?? false);
}

/** Draws a random look, such as other players have. */
export function generateRolePartInfo(): { clothId: number; headwearId: number; hairStyleId: number; hairDyeId: number } {
  const { cloth, headwear, hair, dye } = randomOne(people)!.look;
  return { clothId: cloth, headwearId: headwear, hairStyleId: hair, hairDyeId: dye };
}
