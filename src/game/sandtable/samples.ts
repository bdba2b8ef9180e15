/*
 * Supplies sample contexts, cell arguments and staged scenes of the sand table. The battle scenes
 * go through argue, which opens a battle dialog, waits for it to load and then steps its
 * controller by hand while thinker plays for the player's own camp. army starts from such a battle
 * and fills it with soldiers, while the town scene needs no battle and only pays out wins.
 */
import { GUIDE } from '@/cfgIds';
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import type { GameControllerZint } from './battle/GameControllerZint';
import { thinker } from './battle/trial';
import type { vGameZintDialog } from './views/vGameZintDialog';

/** Plays a battle well for this many seconds. */
async function argue(battleId: number, seconds: number): Promise<GameControllerZint> {
  await prepareScene('town');
  game.mgrGuide.forceFinishGuide(GUIDE.battle);
  const view = game.mgrDirector.openDialog('vGameZintDialog', { battleId, stageId: battleId, fighterId: 1 }) as vGameZintDialog;
  // The controller is read right after this line, so the callback of waitLoadingFinished is turned
  // into a promise that can be awaited.
  await new Promise<void>((loaded) => void view.waitLoadingFinished(loaded));
  const battle = view.gameControllerZint!;
  // The step sits in the loop header, so the continue below still moves the battle on. With
  // seconds at 0 the body does not run and the battle stays as loaded.
  for (let next = 0; battle.time < seconds && !battle.bGameEnd; battle.tryUpdate(1 / 30)) {
    if (battle.time < next) continue;
    next += thinker.every;
    thinker.think(
      battle,
      battle.strongPointList.filter(({ camp }) => camp === battle.selfCamp),
    );
  }
  return battle;
}
/** Six hundred soldiers on their way at once, more than a real battle ever has. */
async function army(): Promise<void> {
  const battle = await argue(28, 0);
  for (const point of battle.strongPointList) point.delay = 1e9;
  for (let i = 0; i < 600; i++) {
    // Row 4 is left out: i % 8 from 0 to 3 gives rows 0 to 3 and camp 1, while 4 to 7 gives rows 5
    // to 8 and camp 2.
    const row = battle.map[[0, 1, 2, 3, 5, 6, 7, 8][i % 8]!]!;
    const camp = i % 8 < 4 ? 1 : 2;
    for (const grid of row) grid._camp = camp;
    const soldier = battle.getSoldierByIndex(camp, 1, null, 1);
    battle.addSoldierToRuntime(soldier, row[0]!, row[10]!, row, i % 3);
    // Each row gets 75 soldiers. As 8 and 75 share no factor, their offsets are all different,
    // from 0 to 518 in steps of 7.
    soldier.x += (i % 75) * 7;
    const info = battle.campedSoldierInfos[camp]!.get(soldier.uuid)!;
    // Has to follow the shift of x, because curIndex is the first point of the path that still
    // lies ahead of the soldier.
    Object.assign(info, { curIndex: info.path.findIndex(({ x }) => x > soldier.x), speed: 4 });
  }
}
/** The sand table after this many won battles, with the buildings that they open. */
async function won(count: number): Promise<void> {
  await prepareScene('town');
  const { mgrSandTable, mgrGuide } = game;
  for (const id of [GUIDE.sandTable, GUIDE.battle]) mgrGuide.forceFinishGuide(id);
  for (let id = 1; id <= count; id++) mgrSandTable.payWin(id);
  for (let id = 1; id <= 7; id++) mgrSandTable.tryUnlockbuilding(id, true);
}

export default {
  views: {
    vGameZintResultDialog: () => ({
      ...{ battleId: 1, stageId: 1, fighterId: 1, bWin: true, fOnClick: () => {} },
      rewards: [
        [132000001, 100],
        [132000001, 40],
      ],
    }),
    vGameZintBossResultDialog: () => ({ damage: 86, bossId: 1 }),
    vGameZintBossSelectSkillDialog: () => ({ bossStageId: 1, bossSkill: 401, level: 1, skillPool: [301, 303, 307], fOnClose: () => {} }),
    vGameZintBuildingClassDialog: () => ({ buildingId: 1 }),
    vGameZintSelectFighterDialog: () => ({ stageId: 3, battleId: 3 }),
    vSandTableFighterStoryDialog: () => ({ fighterId: 1 }),
  },
  cells: {
    vBuildingClassItem: () => [1],
    vGameZintSelectFighterItem: () => [1, 1],
    vSandTableLevelUpFighterItem: () => [1],
    vSandTableFighterStoryItem: () => [1, 10, true, () => {}],
    vSelfStudyItem: () => [101],
  },
  scenes: {
    sandFirst: async () => void (await argue(1, 0)),
    sandBattle: async () => void (await argue(6, 42)),
    sandCrowd: async () => void (await argue(28, 60)),
    sandArmy: army,
    /** Two buildings have all their colours back, and two others a part of them. */
    sandTown: () => won(13),
  },
} satisfies Samples;
