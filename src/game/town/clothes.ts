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
  /** Clothes for a scene, by the feature that asked for them: the last one counts. */
  skins: new Map<string, string>(),
  /** On the head, in place of what the role wears there; 0 without. */
  headwearId: 0,
}));
/** All that can be worn on the head hangs on one figure, which is kept. */
let hatStand: Spine | null = null;

export function openClothes(): void {
  hatStand ??= game.mgrPool.get('spine', SPINE_DB_ID.kzhujue_maozi);
  MsgHandler.sendMsg('MSG_CLOTH_CHANGE');
}

// ——— what is worn, by its item

export const getCurClothId = (): number => town.record.clothId;
/** What a piece carries holds while it is worn. */
export function setClothId(id: number): void {
  for (const buff of cfg.get_role_cloth_db(town.record.clothId)?.buffIds ?? []) game.mgrBuff.removeBuff(buff);
  for (const buff of cfg.get_role_cloth_db(id)?.buffIds ?? []) game.mgrBuff.addBuff(buff);
  town.record.clothId = id;
  game.mgrGame.saveRecord();
  MsgHandler.sendMsg('MSG_CLOTH_CHANGE');
}
/** Hats and cloaks can be sold, given away or stolen: what has gone from the bag is worn no more. */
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

/** What is put on is not for sale. */
export const isWorn = (itemId: number): boolean => itemId === getCurHeadwearId() || itemId === getCurCloakId();

/** Clothes for a scene or a shift. The same owner takes them off again with an empty name. */
export function setTempSkin(name: string, owner = ''): void {
  forNow.skins.delete(owner);
  if (name) forNow.skins.set(owner, name);
}
export function setTempHeadwearId(id: number): void {
  forNow.headwearId = id;
}

// ——— what is to be seen of it

export const getRoleSkinByClothId = (clothId: number, _headwearId = 0): string => cfg.get_role_cloth_db(clothId)?.skinName ?? PLAIN;
export const getCurRoleSkin = (): string => [...forNow.skins.values()].at(-1) ?? getRoleSkinByClothId(town.record.clothId);

/** Dresses any figure of the role as the role is dressed now, at its height. Cheap when nothing has changed. */
export function tryUpdateRoleAppearance(figure: Spine): void {
  figure.trySetSkin(getCurRoleSkin());
  changeRoleHeadwear(figure.skeleton);
  tryChangeRoleToTall(figure);
  game.mgrEmote.changeRoleEmote(figure.skeleton);
}
/** Puts on what the role wears on its head, or something else, and its hair as that leaves it. Nothing goes over a hat that belongs to the clothes: they have no hair. */
export function changeRoleHeadwear(skeleton: Skeleton, id = getCurHeadwearId()): void {
  const hair = skeleton.getAttachment(HAIR, 'hair');
  const row = hair && !assets.exists(hair.picture, ASSET.spriteFrame) ? undefined : cfg.get_role_headwear_db(id);
  wear(skeleton, HEADWEAR, row && hatStand?.skeleton.getAttachment(row.slotName, row.attName));
  game.mgrHaircut.changeRoleHair(skeleton, row?.bCoversHair ?? false);
}

/** A random look, such as other players have. */
export function generateRolePartInfo(): { clothId: number; headwearId: number; hairStyleId: number; hairDyeId: number } {
  const { cloth, headwear, hair, dye } = randomOne(people)!.look;
  return { clothId: cloth, headwearId: headwear, hairStyleId: hair, hairDyeId: dye };
}
