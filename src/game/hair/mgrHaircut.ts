import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID, SPINE_DB_ID } from '@/cfgIds';
import { ASSET, assets } from '@/engine/assets';
import type { Node } from '@/engine/node';
import type { Skeleton } from '@/engine/skeleton';
import type { VerbsOf } from '@/game/options/verbs';
import { wearLook } from '@/kit/look';
import { isSistersLife } from '@/world/role/whoseLife';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Spine } from '@/zvframework/Spine';
import { slot } from '@/zvframework/slot';
import { inShape, listOf, mapOf } from '@/zvframework/tools/shape';
import { HOUR } from '@/zvframework/tools/time';
import { type HairBook, hairBooks, UNSPEAKABLE } from './books';
import { paintPortraits } from './portraits';
import type { HairSlotRow } from './rows';

const [FRONT, BACK] = ['tou', 'toufa02'];
/** The first hairstyle of each life. */
const BORN = { 1: 124_001_001, 2: 124_001_009 } as const;
const bornWith = (): number => BORN[isSistersLife() ? 2 : 1];
const BROWN = 124_000_102;
/** Place and size of the figures on the title screen. */
const ON_TITLE = { 1: { x: -12, y: -146, scale: 1.04 }, 2: { x: 0, y: -146, scale: 0.94 } } as const;
/** Pieces of hair that hats press flat; all others show below a hat. */
const STANDS_UP = /^(short|brush|undercut|side|tuft)-/;
const LEAST_MATERIALS = 2;
const MAX_MOOD_GAIN = 40;

interface HairRecord {
  ownedHairStyleArr: number[];
  roleHairStyle: number;
  hairDyeId: number;
  /** Dyes whose recipe is known. */
  hairDyeUnlockInfo: Record<number, boolean>;
  takenBooks: number[];
}

/** The player's hair: its style and colour, what the barber can do, and how hair gets onto figures. */
export class mgrHaircut extends GameManager {
  static override readonly RECORD_KEY = 'mgrHaircut';
  /** The figure with all pieces of hair. */
  static spineSk: Spine | null = null;
  private static record: HairRecord = { ownedHairStyleArr: [], roleHairStyle: BORN[1], hairDyeId: BROWN, hairDyeUnlockInfo: {}, takenBooks: [] };
  /** Figures whose piece of hair is still loading. */
  private static readonly waiting = new Map<Skeleton, string>();

  static override onLoad(): void {
    const born = bornWith();
    const record = mgrHaircut.read({
      ownedHairStyleArr: listOf(0),
      roleHairStyle: born,
      hairDyeId: BROWN,
      hairDyeUnlockInfo: mapOf(false),
      takenBooks: listOf(0),
    });
    // The barber knows styles with a price from the start, and learns the others from books.
    const course = Object.values(cfg.get_hair_style_db_map()).flatMap(({ id, price }) => (price ? id : []));
    record.ownedHairStyleArr = [...new Set([...course, ...record.ownedHairStyleArr])].filter((id) => cfg.get_hair_style_db(id));
    mgrHaircut.record = record;
    mgrHaircut.fetchPieces();
    mgrHaircut.paint();
    slot.on(mgrHaircut, { MSG_CLOTH_CHANGE: mgrHaircut.paint });
  }
  private static readonly paint = (): void => paintPortraits(mgrHaircut.getHairAttName(), mgrHaircut.isAsBorn(), game.mgrGame.getCurClothId());
  /** Shows the figure of a saved life on the title screen, where its managers need not be loaded. `place` holds the default figure. */
  static showLife(slot: 1 | 2, place: Node): void {
    const { mgrRecord } = game;
    const role = slot === 2 ? 'role2' : 'role';
    const { roleHairStyle, hairDyeId } = inShape(mgrRecord.getRoleData(slot, 'mgrHaircut'), { roleHairStyle: BORN[slot], hairDyeId: BROWN });
    const { clothId, headwearId } = inShape(mgrRecord.getRoleData(slot, 'mgrGame'), { clothId: 0, headwearId: 0 });
    const bHair = roleHairStyle !== BORN[slot] || hairDyeId !== BROWN;
    paintPortraits(mgrHaircut.getHairSlotData(roleHairStyle, hairDyeId)?.attName ?? '', !bHair, clothId, role);
    if (!bHair && !clothId && !headwearId) return;
    mgrHaircut.fetchPieces();
    const figure = new Spine(role);
    const { x, y, scale } = ON_TITLE[slot];
    figure.waitLoadingFinished(() => {
      if (!place.isValid || !figure.isLoaded()) return;
      wearLook(figure, { clothId, headwearId, emoteId: 0, hairStyle: roleHairStyle, hairDyeId });
      place.removeAllChildren();
      place.addChild(figure).setPosition(x, y);
      figure.scale = scale;
    });
  }
  /** Whether the player has the hair of the first day. It is part of the figure itself. */
  private static isAsBorn(): boolean {
    const { roleHairStyle, hairDyeId } = mgrHaircut.record;
    return roleHairStyle === bornWith() && hairDyeId === BROWN;
  }
  private static tellHair(styleId?: number): void {
    mgrHaircut.paint();
    mgrHaircut.saveRecord();
    MsgHandler.sendMsg('MSG_HAIR_STYLE_CHANGE', styleId ? { styleId } : undefined);
  }
  /** Loads the pieces of hair. Each life may have its own. */
  private static fetchPieces(): void {
    const id = game.mgrGameRole.getRoleRes('spineLifaName') ?? SPINE_DB_ID.kzhujue_lifa;
    if (mgrHaircut.spineSk?.id === id) return;
    const pieces = game.mgrPool.get('spine', id);
    mgrHaircut.spineSk = pieces;
    pieces?.trySetSkin('normal999');
  }
  /** Puts the piece of hair on when it has loaded. Until then the figure keeps the old one. */
  private static wait(figure: Skeleton, name: string): void {
    if (mgrHaircut.waiting.get(figure) === name) return;
    mgrHaircut.waiting.set(figure, name);
    const dress = () => {
      if (mgrHaircut.waiting.get(figure) !== name) return;
      mgrHaircut.waiting.delete(figure);
      if (figure.isValid) mgrHaircut._changeRoleHair(figure, name);
    };
    mgrHaircut.spineSk?.waitLoadingFinished(() => {
      const picture = mgrHaircut.spineSk?.skeleton.getAttachment(name, name)?.picture;
      if (picture) assets.load(picture, ASSET.spriteFrame, (error) => error ?? dress());
    });
  }
  private static saveRecord(): void {
    mgrHaircut.save(mgrHaircut.record);
  }

  // ——— owned hairstyles and dyes

  static getRoleHairStyle(): number {
    return mgrHaircut.record.roleHairStyle;
  }
  static getCurHairDyeId(): number {
    return mgrHaircut.record.hairDyeId;
  }
  static getOwnedHairStyleArr(): readonly number[] {
    return mgrHaircut.record.ownedHairStyleArr;
  }
  /** Whether the barber knows a style from a book. `id`: the style, or the book. */
  static isTakedHairStyleId(id: number): boolean {
    const { takenBooks } = mgrHaircut.record;
    return takenBooks.some((book) => book === id || hairBooks[book as HairBook] === id);
  }
  static getHairSlotData(hairId: number, hairDyeId: number): HairSlotRow | undefined {
    return Object.values(cfg.get_hair_slot_db_map()).find((row) => row.hairId === hairId && row.hairDyeId === hairDyeId);
  }
  /** Returns the name of a piece of hair; empty for clothes that cover the hair. Hair that stands up is replaced under a hat. */
  static getHairAttName(bUnderHat = false, skin = '', hairId = 0, hairDyeId = 0): string {
    if (skin && !hasHair(skin)) return '';
    const { roleHairStyle, hairDyeId: worn } = mgrHaircut.record;
    const name = mgrHaircut.getHairSlotData(hairId || roleHairStyle, hairDyeId || worn)?.attName ?? '';
    return bUnderHat ? name.replace(STANDS_UP, 'side-') : name;
  }

  // ——— hair and headwear of a figure

  /** Gives a figure the player's hair, or the given style. Costs little if the figure has it already. */
  static changeRoleHair(figure: Skeleton, bUnderHat = false, skin = figure.skin, hairId = 0, hairDyeId = 0): void {
    if (!hairId && !hairDyeId && mgrHaircut.isAsBorn()) {
      mgrHaircut.wearOwn(figure, bUnderHat);
      return;
    }
    const name = mgrHaircut.getHairAttName(bUnderHat, skin, hairId, hairDyeId);
    if (name) mgrHaircut._changeRoleHair(figure, name);
    else mgrHaircut.hangOut(figure, hairId || mgrHaircut.record.roleHairStyle);
  }
  /** Shows only the hair behind. Clothes with a cap of their own have brown hair in front. */
  private static hangOut(figure: Skeleton, style: number): void {
    const name = `${mgrHaircut.getHairSlotData(style, BROWN)?.attName}_02`;
    figure.restoreSlot(FRONT);
    mgrHaircut.waiting.set(figure, name);
    mgrHaircut.spineSk?.waitLoadingFinished(() => {
      if (mgrHaircut.waiting.get(figure) !== name) return;
      mgrHaircut.waiting.delete(figure);
      const hair = mgrHaircut.spineSk?.skeleton.getAttachment(name, name) ?? null;
      if (figure.isValid && (!figure.data || figure.getAttachment(BACK)?.picture !== hair?.picture)) figure.setAttachment(BACK, hair);
    });
  }
  private static wearOwn(figure: Skeleton, bUnderHat: boolean): void {
    mgrHaircut.waiting.delete(figure);
    figure.restoreSlot(BACK);
    if (!bUnderHat) figure.restoreSlot(FRONT);
    else if (figure.getAttachment(FRONT, 'flat')?.picture !== figure.getAttachment(FRONT)?.picture) figure.setAttachment(FRONT, 'flat');
  }
  /** Like `changeRoleHair`, but without ids the figure gets the first style of its life, not the player's present one. */
  static changeRoleHairByIds(figure: Skeleton, bUnderHat: boolean, skin: string, hairId: number, hairDyeId: number): void {
    if (hairId || hairDyeId) mgrHaircut.changeRoleHair(figure, bUnderHat, skin, hairId || bornWith(), hairDyeId || BROWN);
    else mgrHaircut.wearOwn(figure, bUnderHat);
  }
  static _changeRoleHair(figure: Skeleton, name: string): void {
    if (!name) return;
    const pieces = mgrHaircut.spineSk?.skeleton;
    const front = pieces?.getAttachment(name, name);
    if (!pieces || !front || !assets.cached(front.picture, ASSET.spriteFrame)) {
      mgrHaircut.wait(figure, name);
      return;
    }
    mgrHaircut.waiting.delete(figure);
    for (const [slot, piece] of [
      [FRONT, name],
      [BACK, `${name}_02`],
    ] as const) {
      const hair = pieces.getAttachment(piece, piece);
      // Short hair has no piece behind, so the old one is removed.
      if (!figure.data || figure.getAttachment(slot)?.picture !== hair?.picture) figure.setAttachment(slot, hair);
    }
  }
  /** Changes a figure's hat. */
  static changeRoleHeadwear(figure: Skeleton, id?: number): void {
    game.mgrGame.changeRoleHeadwear(figure, id);
  }
  static changeRoleHeadwearById(figure: Skeleton, id: number): void {
    game.mgrGame.changeRoleHeadwear(figure, id);
  }

  // ——— the barber

  static canHaircut(styleId: number, bTip = false): boolean {
    const { roleHairStyle, ownedHairStyleArr } = mgrHaircut.record;
    if (styleId === roleHairStyle) return game.mgrTip.refuse('已经是这个发型了', bTip);
    if (!ownedHairStyleArr.includes(styleId)) return game.mgrTip.refuse('老师也不会呀', bTip);
    if (!game.mgrBag.affords(priceOf(styleId))) return game.mgrTip.refuse('钱不够', bTip);
    return true;
  }
  /** Mood for a new style: more for a dearer one. */
  static joyOf(styleId: number): number {
    return Math.min(MAX_MOOD_GAIN, Math.round(priceOf(styleId) / 5));
  }
  static doHaircut(styleId: number): boolean {
    if (!mgrHaircut.canHaircut(styleId, true)) return false;
    game.mgrTask.commitData('MSG_HAIR_CUT', 1);
    game.mgrBag.charge(priceOf(styleId), ITEM_REASON_DB_ID.haircut);
    game.mgrPlayerState.addStateByType(E_PLAYER_STATE.feel, mgrHaircut.joyOf(styleId));
    mgrHaircut.record.roleHairStyle = styleId;
    mgrHaircut.tellHair(styleId);
    return true;
  }
  /** Whether the player can have this colour now. If not, a message says why. */
  static canDye(dyeId: number): boolean {
    const row = cfg.get_hair_dye_db(dyeId);
    if (!row) return false;
    if (!game.mgrBag.affords(row.cost)) return game.mgrTip.refuse('余额不足!');
    if (game.mgrBag.getItemAmount(dyeId) <= 0) return game.mgrTip.refuse('没有该染色剂了!');
    return dyeId !== mgrHaircut.record.hairDyeId || game.mgrTip.refuse('当前已经是这个发色了!');
  }
  static dyeHair(dyeId: number): boolean {
    if (!mgrHaircut.canDye(dyeId)) return false;
    game.mgrBag.addItemAmount(dyeId, -1, '');
    game.mgrBag.charge(cfg.get_hair_dye_db(dyeId)!.cost);
    mgrHaircut.record.hairDyeId = dyeId;
    mgrHaircut.tellHair();
    game.mgrTip.showMsgTip('消耗时间1小时!');
    // The hour comes last, because it may end the day.
    game.mgrGameTimer.trySkipTime(HOUR);
    return true;
  }

  // ——— books about hair

  static isCanSend(itemId: number): boolean {
    return itemId in hairBooks && game.mgrBag.getItemAmount(itemId) > 0;
  }
  /** Gives the barber a book, from which he learns a style. */
  static tryOpenHairStyleBook(itemId: number): boolean {
    if (!mgrHaircut.isCanSend(itemId)) return false;
    const styleId = hairBooks[itemId as HairBook];
    const { record } = mgrHaircut;
    game.mgrBag.addItemAmount(itemId, -1, '');
    if (!record.takenBooks.includes(itemId)) record.takenBooks.push(itemId);
    if (!record.ownedHairStyleArr.includes(styleId)) record.ownedHairStyleArr.push(styleId);
    mgrHaircut.saveRecord();
    MsgHandler.sendMsg('MSG_HAIR_STYLE_NEW', { itemId: styleId });
    return true;
  }

  static handOverBook(itemId: number): void {
    if (mgrHaircut.tryOpenHairStyleBook(itemId)) game.mgrTip.showMsgTip('托尼老师翻了三遍：这个我会了。');
  }

  static readonly verbs: VerbsOf<'hair.giveBook' | 'hair.cut'> = {
    'hair.cut': { least: () => Math.min(...mgrHaircut.record.ownedHairStyleArr.map(priceOf).filter(Boolean)), run: () => {} },
    'hair.giveBook': { run: () => void game.mgrDirector.openDialog('vBagDialog', { bGiveTony: true }) },
  };

  // ——— dyes

  /** Returns the dyes that the player owns or can mix. `bRecipes`: all dyes, as on the list of recipes. */
  static getAllHairDye(_bAll = false, bRecipes = false): number[] {
    const ids = Object.values(cfg.get_hair_dye_db_map()).flatMap(({ id }) => (id === UNSPEAKABLE ? [] : id));
    return bRecipes ? [...ids, UNSPEAKABLE] : ids.filter((id) => mgrHaircut.isHairDyeUnlock(id) || game.mgrBag.getItemAmount(id) > 0);
  }
  static getHairDyeMaterialIds(): number[] {
    return Object.values(cfg.get_hair_dye_material_db_map()).map(({ id }) => id);
  }
  /** Returns the dye that has these ingredients, in any order. */
  static getHairDyeIdByMaterialIds(materials: readonly number[]): number | undefined {
    const mix = (ids: readonly number[]) => [...ids].sort((a, b) => a - b).join();
    return Object.values(cfg.get_hair_dye_db_map()).find(({ id, recipe }) => id !== UNSPEAKABLE && mix(recipe) === mix(materials))?.id;
  }
  static isHairDyeUnlock(dyeId: number): boolean {
    return mgrHaircut.record.hairDyeUnlockInfo[dyeId] ?? false;
  }
  static isCanUnlockHairDye(dyeId: number): boolean {
    const row = cfg.get_hair_dye_db(dyeId);
    return row !== undefined && game.mgrBag.getItemAmount(ItemConst.ITEM_ID_HAIR_DYE_FRAGMENT) >= row.needFragmenteNum;
  }
  static unlockHairDye(dyeId: number, bFree = false): boolean {
    const row = cfg.get_hair_dye_db(dyeId);
    if (!row || mgrHaircut.isHairDyeUnlock(dyeId)) return false;
    if (!bFree) {
      if (!mgrHaircut.isCanUnlockHairDye(dyeId)) return game.mgrTip.refuse('解锁所需物品不足!');
      game.mgrBag.addItemAmount(ItemConst.ITEM_ID_HAIR_DYE_FRAGMENT, -row.needFragmenteNum, '');
    }
    mgrHaircut.record.hairDyeUnlockInfo[dyeId] = true;
    mgrHaircut.saveRecord();
    return true;
  }

  /** `slots`: the four places of the tray, 0 for an empty one. */
  static isCanMakeHairDye(slots: readonly number[]): boolean {
    const materials = slots.filter(Boolean);
    if (materials.length < LEAST_MATERIALS) return game.mgrTip.refuse('所选材料至少要两个!');
    return inBag(materials);
  }
  static makeHairDye(slots: readonly number[]): boolean {
    if (!mgrHaircut.isCanMakeHairDye(slots)) return false;
    const materials = slots.filter(Boolean);
    for (const id of materials) game.mgrBag.addItemAmount(id, -1, '');
    const dyeId = mgrHaircut.getHairDyeIdByMaterialIds(materials);
    if (dyeId) mgrHaircut.unlockHairDye(dyeId, true);
    const splinters = materials.reduce((sum, id) => sum + (cfg.get_hair_dye_material_db(id)?.failGetFragmentNum ?? 0), 0);
    const [itemId, amount] = dyeId ? [dyeId, 1] : [ItemConst.ITEM_ID_HAIR_DYE_FRAGMENT, splinters];
    if (amount) game.mgrBag.addItemAmount(itemId, amount, '');
    game.mgrDirector.openDialog('vHairDyeMakeOverDialog', { itemId, amount });
    return true;
  }
  static isCanPutIn(dyeId: number): boolean {
    if (!mgrHaircut.isHairDyeUnlock(dyeId)) return false;
    return inBag(cfg.get_hair_dye_db(dyeId)?.recipe ?? []) || game.mgrTip.refuse('材料不足,无法一键放入!');
  }

  /** For developers: gives the player any style in any colour until the game is restarted. */
  static _debugChangeHairDye(): void {
    const options = Object.values(cfg.get_hair_slot_db_map()).map(({ id, hairId, hairDyeId }) => {
      const names = [cfg.get_hair_dye_db(hairDyeId)?.colorName, cfg.get_hair_style_db(hairId)?.name];
      return { text: names.join(''), value: id };
    });
    game.mgrTip.showPicker('', options, (id) => {
      const { hairId: roleHairStyle, hairDyeId } = cfg.get_hair_slot_db(id)!;
      Object.assign(mgrHaircut.record, { roleHairStyle, hairDyeId });
    });
  }
}

const priceOf = (styleId: number): number => cfg.get_hair_style_db(styleId)?.price ?? 0;
/** Whether the bag holds all these items; an id that is listed twice is needed twice. */
const inBag = (ids: readonly number[]): boolean => ids.every((id) => game.mgrBag.getItemAmount(id) >= ids.filter((one) => one === id).length);
/** Whether these clothes show the player's hair. Clothes with a cap of their own don't. */
function hasHair(skin: string): boolean {
  const role = game.mgrGameRole.figure;
  return assets.exists(`people/${role}${skin === 'normal' ? '' : `-${skin}`}/hair`, ASSET.spriteFrame);
}

declare module '@/game/options/rows' {
  interface Verbs {
    /** The player gives the barber a book or a picture of a style. */
    'hair.giveBook': {};
    /** The player looks at the styles. */
    'hair.cut': {};
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrHaircut: typeof mgrHaircut;
  }
}
