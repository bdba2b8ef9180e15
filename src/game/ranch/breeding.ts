/*
 * Works out what young two ranch animals can have, and takes a mating through to the birth.
 * `tryDoMating` checks the pair, draws a gene and a level by weight, turns them into a kind of
 * animal and stores that on the mother. `tryDoOutNewCattle` later hands out what was stored, so
 * nothing is drawn at the birth. The functions for weights and chances change nothing, while the
 * two that act change the animals of the ranch's record and then save it.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { RoundTableProbability, random } from '@/zvframework/tools/random';
import { HOUR } from '@/zvframework/tools/time';
import { RANCH_ANIM_TYPE, RANCH_GENDER, RANCH_STATE } from './codes';
import { getAnimTypeName, getCattleByUid, getCattleDbData, isCattleHunger, isCattleNoMood } from './herd';
import { type Cattle, now, ranch } from './record';
import type { GeneOutcome, RanchCattleRow } from './rows';
import { roomFor } from './trade';

/** With a blessing on the radio, `ofHundred` percent of the calves with this gene have this level. */
const BLESSED = { gene: 'AB', lv: 5, ofHundred: 20 } as const;

const kinds = (): RanchCattleRow[] => Object.values(cfg.get_ranch_cattle_db_map());
/**
 * Reads a numbered column, such as `lv3` for level 3. A missing row, a missing column or something
 * that isn't a number counts as 0, so that callers can simply add up.
 */
const weightAt = (row: object | undefined, column: 'lv' | 'geneLv', lv: number): number =>
  Number((row as Record<string, unknown> | undefined)?.[`${column}${lv}`] ?? 0) || 0;

/** Returns the number of pregnant animals. Mothers that have died count, too, because their young are still to come. */
export const getAllPregnantAnims = (): number => Object.values(ranch.record.cattleInfos).filter(({ state }) => state === RANCH_STATE.pregnant).length;
/** Whether an animal can mate: not while it is hungry or in a low mood. */
export const isCattleCanEnterMating = (uid: number): boolean => getCattleByUid(uid) !== undefined && !isCattleHunger(uid) && !isCattleNoMood(uid);

/** Returns the genes that the young of two parents can have, with their weights. */
export function getCattleMatingGeneArr(maleUid: number, femaleUid: number, propId: number): { gene: string; weight: number }[] | undefined {
  const [father, mother] = [maleUid, femaleUid].map((uid) => getCattleDbData(getCattleByUid(uid)?.cattleId ?? 0));
  // In this table `geneMMini` belongs to the mother and `geneFMini` to the father.
  const row = Object.values(cfg.get_ranch_growing_combie_db_map()).find(
    ({ geneMMini, geneFMini }) => geneMMini === mother?.gene && geneFMini === father?.gene,
  );
  if (!row || !father || !mother) {
    console.warn('getCattleMatingInfo data is null', maleUid, femaleUid, propId);
    return undefined;
  }
  const prop = cfg.get_ranch_item_db(propId);
  const outcomes = new Map<string, number>();
  // A row has up to eight outcomes, `willBe1` to `willBe8`; empty ones are skipped.
  for (let i = 1; i <= 8; i++) {
    const [tokens, base] = (row as unknown as Record<string, GeneOutcome | undefined>)[`willBe${i}`] ?? [];
    if (!tokens) continue;
    let weight = Math.trunc(Number(base));
    const bFather = tokens.some((token) => row.geneFather.includes(token));
    const bMother = tokens.some((token) => row.geneMother.includes(token));
    // An outcome weighs more the better the parents it comes from pass on their genes. With a base
    // of 10 and `inheritLv` 2 and 4, a gene from both weighs 10 * 3 = 30, and one from the father
    // alone 20 if his is the 2.
    if (bFather && bMother) weight *= (father.inheritLv + mother.inheritLv) / 2;
    else if (bFather) weight *= father.inheritLv;
    else if (bMother) weight *= mother.inheritLv;
    // The item multiplies on top of that, once for each parent involved. A scale of 0 leaves the
    // weight as it is and doesn't wipe it out.
    if (bFather && prop && prop.toGegeFatherScale > 0) weight *= prop.toGegeFatherScale;
    if (bMother && prop && prop.toGegeMotherScale > 0) weight *= prop.toGegeMotherScale;
    // Takes the parent's mark out of each token, so that outcomes which differ only in who gave
    // what become one gene and their weights add up: `Am` with `Bf` and `Af` with `Bm` would both
    // be `AB`.
    const gene = tokens.map((token) => token.replace(/m|f/, '')).join('');
    outcomes.set(gene, (outcomes.get(gene) ?? 0) + weight);
  }
  return [...outcomes].map(([gene, weight]) => ({ gene, weight }));
}
/**
 * Returns a weight for each level from 1 to `cattleLvMax`: the sum of what father, mother and item
 * give to it. Entry 0 stands for level 1. No item, or an unknown parent, adds nothing.
 */
export function getCattleMatingLvArr(maleUid: number, femaleUid: number, propId: number): { lv: number; weight: number }[] {
  const [father, mother] = [maleUid, femaleUid].map((uid) => getCattleDbData(getCattleByUid(uid)?.cattleId ?? 0));
  const prop = cfg.get_ranch_item_db(propId);
  return Array.from({ length: cfg.get_ranch_config_db(1)?.cattleLvMax ?? 0 }, (_, i) => ({
    lv: i + 1,
    weight: weightAt(father, 'lv', i + 1) + weightAt(mother, 'lv', i + 1) + weightAt(prop, 'geneLv', i + 1),
  }));
}
/** Returns the chance in percent that the young is one level above the better parent. */
export function getUpgradeChance(maleUid: number, femaleUid: number, propId: number): number {
  const lvs = getCattleMatingLvArr(maleUid, femaleUid, propId);
  const best = Math.max(...[maleUid, femaleUid].map((uid) => getCattleDbData(getCattleByUid(uid)?.cattleId ?? 0)?.geneLv ?? 0));
  const sum = lvs.reduce((total, { weight }) => total + weight, 0);
  // The list begins with level 1, so index `best` is already the level above the better parent.
  // With `best` 3 and weights 10, 20, 50 and 20 the chance is 20 of 100, or 20 percent. If the
  // better parent has the highest level, there is no such entry and the chance is 0.
  return sum > 0 ? Math.round(((lvs[best]?.weight ?? 0) / sum) * 100) : 0;
}

/** Returns the kind with this gene and level, or else the best one with the gene; 0 for none. */
function kindOf(animType: number, gender: number, gene: string, lv: number): number {
  const like = kinds().filter((row) => row.animType === animType && row.gender === gender && row.gene === gene);
  // Of kinds with the same level the first one is kept.
  const best = like.reduce<RanchCattleRow | undefined>((found, row) => (found && found.geneLv >= row.geneLv ? found : row), undefined);
  // If level 5 is drawn but the gene exists only up to level 3, the young gets level 3.
  return (like.find(({ geneLv }) => geneLv === lv) ?? best)?.id ?? 0;
}

/** Returns why two animals can't mate; null if they can, '' if they should not even have been offered. */
function whyNoMating(male: Cattle | undefined, female: Cattle | undefined, propId: number): string | null {
  const [father, mother] = [male, female].map((one) => getCattleDbData(one?.cattleId ?? 0));
  // An empty text makes `tryDoMating` refuse without a message.
  if (!male || !female || father?.gender !== RANCH_GENDER.male || mother?.gender !== RANCH_GENDER.female) return '';
  if (father.animType !== mother.animType) return '不是同一物种，不能培育';
  if (getAllPregnantAnims() >= cfg.get_ranch_config_db(1)!.breedCapacity) return '待产房已经没有更多位置了';
  // A `propId` of 0 means that no item is used.
  if (propId && game.mgrBag.getItemAmount(propId) < 1) return '当前选中的道具没有了';
  // A pair that was chosen before may have changed since.
  return male.bDead || female.bDead || female.state === RANCH_STATE.pregnant ? '培育失败' : null;
}
/** Draws what will be born. The first calf is fixed by the story, and the radio may bless one. */
function drawYoung(animType: number, gene: string, lv: number): number {
  const config = cfg.get_ranch_config_db(1)!;
  const gender = random() > 0.5 ? RANCH_GENDER.male : RANCH_GENDER.female;
  console.log('培育', gene, lv, gender);
  const usual = kindOf(animType, gender, gene, lv);
  // Neither the story nor the blessing concerns other species.
  if (animType !== RANCH_ANIM_TYPE.cattle) return usual;
  // While the story's task is running, its calf is born whatever was drawn.
  const young = game.mgrPlot.isTaskExecuting(config.matingPlot) ? config.matingCattleId : usual;
  // A `young` of 0 stays 0, so that a blessing can't hide that no kind was found.
  const bBlessed = young && gene === BLESSED.gene && game.mgrRadioStation.isNewsHaveCurEffect('BLESSING_CATTLE');
  if (!bBlessed || random(0, 100) > BLESSED.ofHundred) return young;
  const isBlessed = (row: RanchCattleRow) => row.animType === animType && row.gender === gender && row.gene === gene && row.geneLv === BLESSED.lv;
  // The blessed calf keeps the gender that was drawn. If there is no such kind, the usual young is
  // born.
  return kinds().find(isBlessed)?.id ?? young;
}

/**
 * Mates two animals and returns whether it worked. Everything that can fail comes before the first
 * change, so a refusal leaves the animals and the item as they were.
 */
export function tryDoMating(maleUid: number, femaleUid: number, propId: number): boolean {
  const { mgrBag, mgrTip } = game;
  const [male, female] = [getCattleByUid(maleUid), getCattleByUid(femaleUid)];
  const refuse = (text: string): false => {
    if (text) mgrTip.showMsgTip(text);
    return false;
  };
  const reason = whyNoMating(male, female, propId);
  if (reason !== null || !male || !female) return refuse(reason ?? '');
  const genes = getCattleMatingGeneArr(maleUid, femaleUid, propId);
  if (!genes?.length) return false;
  const father = getCattleDbData(male.cattleId)!;
  // Gene and level are drawn independently, so the pair may be one for which no kind exists;
  // `kindOf` then looks for the nearest thing with that gene.
  const gene = RoundTableProbability(genes, 'weight')?.gene ?? '';
  const lv = RoundTableProbability(getCattleMatingLvArr(maleUid, femaleUid, propId), 'weight')?.lv ?? 0;
  const birthCattleId = drawYoung(father.animType, gene, lv);
  if (!birthCattleId) return refuse('培育失败');
  // Each mating uses up one of the male's. At the last one he dies, and must no longer wait to be
  // touched or milked.
  male.matingCount -= 1;
  if (male.matingCount <= 0) {
    Object.assign(male, { bDead: true, bWaitTouch: false, bWaitMilk: false });
    mgrTip.showMsgTip(`${father.name}贡献出了最后一分力，死了`);
  }
  // What will be born is fixed here, so news or items that change during the pregnancy have no
  // influence on it.
  Object.assign(female, {
    bEstrusIng: false,
    state: RANCH_STATE.pregnant,
    pregnantBeginTime: now(),
    birthCattleId,
    bWaitTouch: false,
    bWaitMilk: false,
  });
  // The item is used up only now that the mating has succeeded.
  if (propId) mgrBag.addItemAmount(propId, -1, '');
  ranch.save();
  mgrTip.showMsgTip('培育成功，请耐心等待生产吧');
  return true;
}

/**
 * Lets a pregnant mother give birth and returns whether she did. Whether she is still alive isn't
 * asked, because the young of a dead mother is born, too.
 */
export function tryDoOutNewCattle(uid: number): boolean {
  const mother = getCattleByUid(uid);
  const row = mother && getCattleDbData(mother.cattleId);
  if (!row || mother.state !== RANCH_STATE.pregnant) return false;
  const { mgrBag, mgrTask, mgrTip } = game;
  // `pregnantTime` is in hours: with 12, the birth is possible 12 * `HOUR` after the mating.
  if (now() - mother.pregnantBeginTime < HOUR * row.pregnantTime) return mgrTip.refuse('还没有到生育期');
  // Checked before anything changes, so the mother stays pregnant and can give birth once there is
  // room.
  if (roomFor(row.animType).left < 1) {
    const name = getAnimTypeName(row.animType);
    mgrTip.alertPrompt('提示', `草场已无空位，请先腾出位置，否则母${name}和小${name}无法回到草场！`, '知道了');
    return false;
  }
  // A tester's choice goes before what the mating drew, and is deleted at once so that it counts
  // for one birth only.
  const forced = ranch._debugNextBirthAnimIds[row.animType];
  delete ranch._debugNextBirthAnimIds[row.animType];
  const bornId = forced || mother.birthCattleId;
  const config = cfg.get_ranch_config_db(1)!;
  // Fell and fullness start again at a share of the base for the mother's growth stage: a factor
  // of 0.5 and a base of 80 give 40. Clearing the state and `birthCattleId` keeps her from giving
  // birth twice.
  Object.assign(mother, {
    state: RANCH_STATE.free,
    fell: config.birthCowFell * row.baseFells[mother.growthStage]!,
    full: config.birthCowFull * row.baseFulls[mother.growthStage]!,
    bEstrusIng: false,
    estrusBeginWaitTime: now(),
    birthCattleId: 0,
  });
  mgrBag.giveAndShow([[bornId, 1]]);
  ranch.save();
  mgrTask.commitData('MSG_RANCH_CATTLE_NEW_MAKE_OUT', 1);
  return true;
}

/** For testers: lets them choose what is born next. */
export function debugShowCattleBreedPick(animType: number): void {
  // `flatMap` filters and converts in one go: a row of another species becomes an empty list and
  // disappears.
  const options = kinds().flatMap((row) => (row.animType === animType ? [{ text: `${row.name}-${row.id}`, value: row.id }] : []));
  game.mgrTip.showPicker('', [{ text: '关闭', value: 0 }, ...options], (cattleId) => {
    // The entry for closing has the value 0, and leaves an earlier choice in place.
    if (!cattleId) return;
    ranch._debugNextBirthAnimIds[animType] = cattleId;
    game.mgrTip.showMsgTip(`下次培育必出 ${getCattleDbData(cattleId)!.name}`);
  });
}
