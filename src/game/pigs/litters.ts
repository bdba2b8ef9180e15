/*
 * Takes sows from mating to birth and creates the farm's first family. The litter is drawn at
 * mating and kept in the sow's record; her clock then runs with the herd's growth until the player
 * takes the piglets out, which frees her place. The player's boars and the wild boar share the
 * same step to pregnancy, and both paths check the room in the breeding house before it. Piglets
 * get a record, an item in the bag and a message to the scene.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { drawByWeight, random, randomOne } from '@/zvframework/tools/random';
import { DAY, HOUR } from '@/zvframework/tools/time';
import { PIG_BEHAVIOR_STATE, PIG_ESTRUS_STATE, PIG_EVENT_TYPE, PIG_GENDER, PIG_STAGE } from './codes';
import { __pigEnterAdult, addEevent, die, doSetWeight } from './growth';
import { _createNewPig, firstOf, getPigByUid, getPigDbData, isExpecting, now, type PigInfo, pigs, sowOf, yard } from './record';
import { addAdultPig } from './shop';

type Weighed = readonly (readonly [what: number, weight: number])[];

export const getAllPregnantAnims = (): number => pigs().filter(isExpecting).length;

// ——— mating

export const _getFemalePigByPigId = (pigId: number): number | undefined => sowOf(getPigDbData(pigId)?.type ?? 0);
/** Draws the kinds of the litter. All pigs born here are female. */
export function _doMating(fatherId: number, motherId: number): number[] {
  // The mother's kind sets the litter size unless a row for this pair has its own. If several rows
  // do, the last one wins.
  let sizes: Weighed = getPigDbData(motherId)?.matingOutPigCounts ?? [];
  // The order of the parents in a row doesn't matter.
  const special = Object.values(cfg.get_pig_mating_db_map()).filter(({ pigIds }) => pigIds.includes(fatherId) && pigIds.includes(motherId));
  for (const { outPigCounts } of special) if (outPigCounts.length > 0) sizes = outPigCounts;
  const likely = special.flatMap(({ outPigIds }) => outPigIds);
  const usual = [fatherId, motherId].map((id) => [id, getPigDbData(id)?.matingWeight ?? 0] as const);
  // Kinds listed for the pair replace the parents' own weights completely. Each kind is then
  // turned into the sow of its type, and kinds without a sow are left out.
  const candidates = (likely.length > 0 ? likely : usual).flatMap(([id, weight]): [number, number][] => {
    const sow = _getFemalePigByPigId(id);
    return sow ? [[sow, weight]] : [];
  });
  // Each piglet is drawn separately, so a litter can be mixed. Draws without a result are dropped;
  // no size or no candidates means an empty litter.
  return Array.from({ length: drawByWeight(sizes) ?? 0 }, () => drawByWeight(candidates)).flatMap((id) => id ?? []);
}
/**
 * Doesn't check the room in the breeding house, so callers have to do it first. Setting the clock
 * to 0 starts the pregnancy.
 */
const expect = (sow: PigInfo, fatherId: number): void =>
  void Object.assign(sow, {
    birthPigIds: _doMating(fatherId, sow.pigId),
    estrusState: PIG_ESTRUS_STATE.pregnant,
    estrusStatePassTime: 0,
    pregnantMaleId: fatherId,
    state: PIG_BEHAVIOR_STATE.free,
  });

/** Takes days of life from a boar after mating; an old boar may die. */
function age(boar: PigInfo): void {
  const row = getPigDbData(boar.pigId)!;
  const lasts = (stage: number) => (row.stageTime[stage] ?? 0) * DAY;
  boar.stagePassTime += yard.config.matingPassTime * DAY;
  let bDead = false;
  // Extra days carry over: with an adult stage of 20 days, a boar at 18 who loses 4 becomes old
  // with 2 days behind him. He dies if he was already old, or if the rest fills the next stage
  // too.
  if (boar.stagePassTime >= lasts(boar.stage)) {
    boar.stagePassTime -= lasts(boar.stage);
    boar.stage = Math.min(PIG_STAGE.dead, boar.stage + 1);
    bDead = boar.stage === PIG_STAGE.dead || boar.stagePassTime >= lasts(boar.stage);
  }
  if (bDead) die(boar);
  game.mgrTip.showMsgTip(`${row.name}${bDead ? '贡献出了最后一分力，死了' : '看起来好像老了好几天'}`);
}

export function tryDoMating(boarUid: number, sowUid: number): boolean {
  const [boar, sow] = [getPigByUid(boarUid), getPigByUid(sowUid)];
  const genderOf = (info: PigInfo | undefined) => getPigDbData(info?.pigId ?? 0)?.gender;
  if (!boar || !sow || genderOf(boar) !== PIG_GENDER.male || genderOf(sow) !== PIG_GENDER.female) return false;
  // Must come before `expect`, which makes the sow count as pregnant herself.
  if (getAllPregnantAnims() >= yard.config.breedCapacity) return game.mgrTip.refuse('待产房已经没有更多位置了');
  expect(sow, boar.pigId);
  // The sow keeps the boar's kind, not his uid, so her litter doesn't depend on him if this kills
  // him.
  age(boar);
  yard.save();
  game.mgrTip.showMsgTip('培育成功，请耐心等待生产吧');
  game.mgrTask.commitData('MSG_PIG_MATING', 1);
  return true;
}

// ——— births

interface Place {
  x: number;
  y: number;
}
/**
 * The item in the bag and the record belong together: `doDeletePig` takes one item out again when
 * a pig goes.
 */
function bear(pigId: number, motherUid: number, { x, y }: Place): number {
  game.mgrBag.addItemAmount(pigId, 1, '', true);
  const info = _createNewPig(pigId);
  info.motherUid = motherUid;
  MsgHandler.sendMsg('MSG_PIG_NEW', { uid: info.uid, x, y });
  return info.uid;
}

/** Brings a due litter into the world. Returns the uids of the piglets. */
export function tryDoOutNewPig(sowUid: number, x = 0, y = 0): number[] {
  const sow = getPigByUid(sowUid);
  if (!sow || !isExpecting(sow)) return [];
  if (sow.estrusStatePassTime < yard.config.pregnantDurTime * DAY) {
    game.mgrTip.showMsgTip('还没有到生育期');
    return [];
  }
  // A copy, so the tester's choice below doesn't change the sow's own list.
  const litter = [...(sow.birthPigIds ?? [])];
  addEevent(PIG_EVENT_TYPE.bornChild, [sow.pigId, litter.length]);
  // The chosen kind replaces one piglet and is used up. An empty litter leaves it for the next
  // birth.
  if (yard._debugNextBirthAnimId && litter.length > 0) {
    litter[0] = yard._debugNextBirthAnimId;
    yard._debugNextBirthAnimId = 0;
  }
  const house = game.mgrGame.getNpcPos('PigFarmBreed');
  // A coordinate of 0 counts as not given, and the litter then appears just in front of the
  // breeding house.
  const place = x && y ? { x, y } : { x: house.x, y: house.y - 20 };
  const born = litter.map((pigId) => bear(pigId, sowUid, { x: place.x + random(-30, 30), y: place.y + random(-30, 10) }));
  // Ends the pregnancy, so a second call returns no piglets and the sow's place is free again.
  Object.assign(sow, {
    state: PIG_BEHAVIOR_STATE.free,
    estrusState: PIG_ESTRUS_STATE.nurturing,
    estrusStatePassTime: 0,
    birthPigIds: [],
    pregnantMaleId: 0,
  });
  yard.save();
  return born;
}

/** Creates the first sow and her piglets. They stay hidden until the arrival on the farm. */
export function generateInitPig(): void {
  const { record, config } = yard;
  // The uid of the first sow marks the family as created, so later calls do nothing.
  if (record.initPigUid) return;
  const ground = game.mgrGame.getNpcPos('PigFarmAreaPlay3');
  const place = { x: ground.x, y: ground.y - 20 };
  game.mgrBag.addItemAmount(config.initPigId, 1, '', true);
  const sow = _createNewPig(config.initPigId);
  // `__pigEnterAdult` changes only the stage and its clock, so the matching weight has to be set
  // separately.
  doSetWeight(sow.uid, getPigDbData(config.initPigId)!.weightStageAdult);
  __pigEnterAdult(sow.uid);
  MsgHandler.sendMsg('MSG_PIG_NEW', { uid: sow.uid, ...place });
  // The farm's time begins with the first pig.
  Object.assign(record, {
    initPigUid: sow.uid,
    lastUpdateTime: now(),
    lastUpdateDayIdx: game.mgrGameTimer.getCurDayIndex(),
    // The first visit of the wild boar takes a full interval.
    lastTrigWildBoarPigMatingTime: now(),
  });
  // The kind is drawn anew for each piglet. The uids are kept so that the family can be found
  // later.
  record.initPigChildUids = Array.from({ length: random(...config.initChildPigRange) }, () =>
    bear(randomOne(config.initChildPigIds)!, sow.uid, place),
  );
  yard.save();
  MsgHandler.sendMsg('MSG_PIG_HIDE', [...record.initPigChildUids, sow.uid]);
}
/** Adds piglets for the first order when no other pigs are left. */
export function callChildrenHome(count: number): void {
  const { initPigUid } = yard.record;
  for (let i = 0; i < count; i++) bear(yard.config.initPigId, initPigUid, game.mgrGame.getNpcPos('PigFarmAreaPlay3'));
}
/** Opens the farm; from now on the bus leads straight to it. */
export function settle(): void {
  yard.record.bUnlock = true;
  yard.save();
}
export const getInitPigUid = (): number => yard.record.initPigUid;
export const getInitPigChildUids = (): number[] => yard.record.initPigChildUids;

// ——— the wild boar

/** Sows that the wild boar may visit. */
export const courted = (): PigInfo[] =>
  pigs().filter(
    ({ stage, estrusState, state }) => stage === PIG_STAGE.adult && estrusState === PIG_ESTRUS_STATE.estrus && state === PIG_BEHAVIOR_STATE.free,
  );

/** Whether a visit of the wild boar is due. It needs a willing sow and a place in the breeding house. */
export function tryTrigWildBoarPigMating(): boolean {
  const { record, config } = yard;
  const hour = Math.floor(game.mgrGameTimer.getHour());
  if (now() - record.lastTrigWildBoarPigMatingTime < config.wildBordPigMatingCd * HOUR) return false;
  // `hour` is rounded down, so the last hour counts in full: with a maximum of 17, a visit can
  // still start at 17:59.
  if (hour < config.wildBordPigMatingHourMin || hour > config.wildBordPigMatingHourMax) return false;
  if (courted().length === 0 || getAllPregnantAnims() >= config.breedCapacity) return false;
  // Counts the visit as made at the start of the window, so a late one doesn't push the next ones
  // later. With a window from 8, a visit at 10:30 is noted as 8:30. A result of true has already
  // used up this visit.
  record.lastTrigWildBoarPigMatingTime = now() - (hour - config.wildBordPigMatingHourMin) * HOUR;
  yard.save();
  return true;
}
/** Sends the wild boar to a sow. Without the player in the village the visit isn't shown. */
export function tryInviteBoar(bWatched: boolean): void {
  if (!tryTrigWildBoarPigMating()) return;
  // There is a sow to draw, because the check above fails when none is willing.
  const { uid } = randomOne(courted())!;
  if (!bWatched) {
    tryDoWildBoarMating(yard.config.wildBordPigId, uid);
    return;
  }
  // Nobody is pregnant yet at this point; that takes a later call of `tryDoWildBoarMating`.
  MsgHandler.sendMsg('MSG_PIG_BOAR_COMES', uid);
  game.mgrTip.showMsgTip('山上下来一位，手里有花');
}
/** Makes the sow pregnant by the wild boar, if she still can become pregnant. Returns whether she has. */
export function tryDoWildBoarMating(boarId: number, sowUid: number): boolean {
  const sow = getPigByUid(sowUid);
  // Checked again because the sow may be gone or out of heat, or the last place taken, by the time
  // the boar reaches her.
  if (sow?.estrusState !== PIG_ESTRUS_STATE.estrus || getAllPregnantAnims() >= yard.config.breedCapacity) return false;
  expect(sow, boarId);
  yard.save();
  return true;
}

// ——— for testers

export function debugShowPigBreedPick(): void {
  const kinds = Object.values(cfg.get_pig_anim_db_map()).map(({ id, name }) => ({ text: `${name}-${id}`, value: id }));
  game.mgrTip.showPicker('', [{ text: '关闭', value: 0 }, ...kinds], (value) => {
    // Closing the list gives 0, which also cancels an earlier choice.
    yard._debugNextBirthAnimId = value;
    const row = getPigDbData(value);
    if (row) game.mgrTip.showMsgTip(`下次培育必出 ${row.name}`);
  });
}
export function _debugAddAdultPig(pigId: number): PigInfo | undefined {
  if (!getPigDbData(pigId)) {
    game.mgrTip.showMsgTip('这个id不是猪');
    return undefined;
  }
  const info = addAdultPig(pigId);
  yard.save();
  game.mgrTip.showMsgTip(`添加成年猪${pigId}`);
  return info;
}
export function _debugAddAdultPigPre(pigId: number, bWild = false): void {
  const sow = _debugAddAdultPig(pigId);
  if (!sow) return;
  const row = getPigDbData(pigId)!;
  if (row.gender === PIG_GENDER.female) {
    expect(sow, bWild ? yard.config.wildBordPigId : (firstOf(row.type, PIG_GENDER.male) ?? 0));
    // Has to follow `expect`, which sets the clock to 0. With the full time passed, the litter can
    // be taken out at once.
    sow.estrusStatePassTime = yard.config.pregnantDurTime * DAY;
    yard.save();
  }
  game.mgrTip.showMsgTip(`添加怀孕的猪${pigId}，${bWild ? '野' : '原始'}`);
}
