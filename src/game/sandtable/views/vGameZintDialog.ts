/*
 * Runs one battle on screen, from the first mark on the player's castles to the closing of the
 * result. Loading builds a controller and hands it to the board; after that the frame update moves
 * both, while messages and the panel methods turn what happens in the battle into pictures, sounds
 * and words. Victory and defeat lead through a shared ending to one of two result dialogs, for an
 * ordinary battle or for a boss. The flags for readiness and pause, together with the end mark of
 * the controller, decide whether time runs and which buttons answer.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID, GUIDE } from '@/cfgIds';
import { ease } from '@/engine/easing';
import { tween } from '@/engine/tween';
import { isInterrupted } from '@/kit/isInterrupted';
import { color } from '@/kit/style';
import { tellFestivals } from '@/world/work/tellFestivals';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SOUND } from '@/zvframework/sounds';
import { LONGEST_FRAME } from '@/zvframework/tools/time';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import { type BattlePanel, GameControllerZint, type Place, type Prop } from '../battle/GameControllerZint';
import type { SubjectGrid } from '../battle/SubjectGrid';
import { mainSkills } from '../battle/skills/mainSkills';
import type prefab from './vGameZintDialog.prefab';
import type { ResultContext } from './vGameZintResultDialog';

/**
 * What the opener may choose. Missing ids become 0, the fighter becomes 1 and boss mode is off; a
 * stage of 0 means that loadStage looks for one itself.
 */
export interface BattleContext {
  stageId?: number;
  battleId?: number;
  fighterId?: number;
  bBossMode?: boolean;
  bossId?: number;
}
/**
 * The keys of the skill table. They also index the map of buttons in useSkill, so a new skill
 * needs a button there as well.
 */
type Trick = keyof typeof mainSkills;

const ADD_BELIEF = AD_EVENT_DB_ID.kvideo_sand_table_add_belief;
/** Seconds between the end of a battle and its result, so that the player sees the last castle. */
const END_SECONDS = 1.4;
/** Damage that is recorded for a beaten boss. */
const ALL_DAMAGE = 6666;

/** A battle on the sand table. It stands still while anything covers it. */
export class vGameZintDialog extends dialog<typeof prefab, BattleContext>() implements BattlePanel {
  bBossMode = false;
  bossId = 0;
  battleId = 0;
  stageId = 0;
  fighterId = 1;
  gameControllerZint: GameControllerZint | null = null;
  /** Whether the battle has begun. It waits until the player's castles have been marked. */
  bCanUpate = false;
  /**
   * Set by the player's pause button. It is kept apart from the readiness flag, and the battle
   * moves only while both allow it.
   */
  bPause = false;
  /**
   * Guards settle, so that a second click on the result can't make the hours pass twice.
   */
  private bSettled = false;
  /**
   * Number of enemy castles last written to the label. No count can be -1, so the first frame of a
   * loaded battle writes it.
   */
  private leftPoints = -1;

  constructor(context?: BattleContext & DialogContext) {
    // The flag is written last into the caller's own object, so it wins over a value given there,
    // and a missing context still gives an object.
    super(Object.assign(context ?? {}, { bImmediately: true }));
  }
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    const { bBossMode = false, bossId = 0, battleId = 0, fighterId = 1, stageId = 0 } = this.context;
    // The stage isn't copied here, because loadStage has to work it out from the boss, the request
    // and the current stage.
    Object.assign(this, { bBossMode, bossId, battleId, fighterId });
    this.board.fOnPoint = (grid) => this.showStrongPointInfo(grid);
    this.board.fOnOrder = (bTaken) => {
      if (bTaken) game.mgrSound.play(SOUND.earth);
      game.mgrGuide.trySendMsg('vGameZintDialog.finishOperation');
    };
    // The first board is built before the listeners exist, so messages sent during its start don't
    // reach this dialog. On a restart the listeners are already there.
    this.loadStage(stageId, false);
    MsgHandler.registerListeners(this, {
      MSG_CAMP_OCCUPY: ({ grid }) => this.onCapture(grid),
      MSG_NEUTRE_CHANGED: (grid) => this.onMsgNeutreChanged(grid),
      MSG_SOLDIER_DIE: (dead) => this.board.cloud(dead),
      MSG_SKILL_COUNT_CHANGE: () => this.refreshSkills(),
      MSG_USE_MAIN_SKILL: (skill) => this.useSkill(skill),
      BOSS_LEVEL_CHANGE: () => this.onBossGrows(),
      MSG_AD_EVENT_SUCCESSD: () => this.refreshSkills(),
    });
    this.refreshSkills();
  }
  protected override onDestroy(): void {
    this.gameControllerZint?.newDestory();
    super.onDestroy();
  }

  // ——— the board

  private loadStage(stageId: number, bGoOn: boolean): void {
    const boss = this.bBossMode ? cfg.get_boss_db(this.bossId) : undefined;
    // The first stage that isn't 0 wins: that of the boss, then the requested one, then the
    // current one. With no boss and a request of 0 the player's current stage is loaded.
    this.stageId = boss?.stageId || stageId || game.mgrStageZint.getCurStageId();
    const row = cfg.get_sand_table_battle_db(this.battleId);
    this.labelEnemyName.string = row?.name ?? boss?.name ?? '陌生人';
    this.labelStrongPointInfo.string = '';
    this.nodeStrongPointInfo.active = false;
    this.bCanUpate = false;
    const old = this.gameControllerZint;
    const selfCamp = row?.selfCamp || 1;
    const battle = new GameControllerZint();
    Object.assign(battle, { stageId: this.stageId, battleId: this.battleId, panel: this, bossId: this.bossId });
    // Must be read before the old controller is destroyed. On the same stage this is a list,
    // perhaps an empty one; on the first board it is null. The difference matters below, where
    // even an empty list counts as kept and the player's own skills aren't added again.
    const kept = old?.stageId === this.stageId ? old.getSecondSkillByCamp(selfCamp).map(({ skillId }) => skillId) : null;
    old?.newDestory();
    this.gameControllerZint = battle;
    // The ids and the panel are assigned before the start, so that the controller can already use
    // them while it sets up.
    battle.tryStart(this.bBossMode, selfCamp, this.fighterId);
    this.board.begin(battle);
    // The first of the opponent's lines is the greeting; showEnd uses the second and third.
    this.meet((row ?? boss)?.says[0] ?? '', 'angry');
    this.self.say(`${cfg.get_subject_db((row ?? boss)?.subjectIds[0] ?? 0)?.name ?? '来吧'}！`, 'happy');
    // The lesson points at the fields. If it was cut short on the first board, it comes again on the next.
    const bGuide = !game.mgrGuide.isGuideCompleted(GUIDE.battle);
    if (this.stageId === 1 || bGuide) this.registerGuideNodes(battle);
    if (bGuide) game.mgrGuide.startGuide(GUIDE.battle, 0);
    if (bGoOn) this.bCanUpate = true;
    else this.board.markHomes(() => (this.bCanUpate = true));
    battle.addClassSkills();
    // A restarted board keeps the player's skills.
    if (kept) for (const skillId of kept) battle.addSecondSkillByCamp(selfCamp, skillId);
    else battle.addOwnSkills();
  }
  private registerGuideNodes({ strongPointList, selfCamp }: GameControllerZint): void {
    // Passes over a grid that wasn't found or has no node on the board, so that a stage without
    // such a field doesn't break the lesson's setup.
    const register = (name: string, grid: SubjectGrid | undefined): void => {
      const node = grid && this.board.nodeOf(grid);
      if (node) game.mgrGuide.registerGuideNode(`vGameZintDialog.${name}`, node);
    };
    game.mgrGuide.registerGuideNode('vGameZintDialog.skills', this.nodeSkills);
    for (const point of strongPointList) {
      // Camp 0 is nobody's. The count of enemy castles in the update leaves it out for the same
      // reason.
      if (point.camp === 0) register('neutralStrongPoint', point);
      if (point.camp !== selfCamp) continue;
      register('selfPoint', point);
      // Beside the castle, because its towers hide the field above.
      register(
        'neutral',
        [...point.myGrids.values()].find(({ pos }) => pos.x === point.pos.x),
      );
    }
  }
  private meet(says: string, face: 'angry' | 'sad' | 'happy'): void {
    // A battle row goes before a boss row. The portrait is the second part of the image path, so
    // 'a/b' gives 'b'; without a row, or without a slash, the fallback figure appears.
    const row = cfg.get_sand_table_battle_db(this.battleId) ?? cfg.get_boss_db(this.bossId);
    this.opponent.meet({ who: row?.image.split('/')[1] ?? 'NPCBadmintonBoy', says, face });
  }

  override update(dt: number): void {
    super.update?.(dt);
    const battle = this.gameControllerZint;
    if (!battle || this.bClosing || !this.isResourceLoaded()) return;
    // Whether time passes in this frame. The end of the battle isn't part of it, because the board
    // goes on moving after that.
    const bRuns = this.bCanUpate && !this.bPause && !isInterrupted(this);
    // A long frame is cut to the limit, so that the battle doesn't leap after a stall. While it
    // stands still the board is refreshed with 0 seconds and is still drawn.
    const seconds = bRuns ? Math.min(dt, LONGEST_FRAME) : 0;
    // After the end, things that fly and fight are still shown, but nothing changes any more.
    if (bRuns && !battle.bGameEnd) battle.tryUpdate(seconds);
    this.board.refresh(seconds);
    // Castles that are neither nobody's nor ours. With camps 0, 1, 2 and 2 and the player in camp
    // 1 the label shows 2. It is written only when the number changes.
    const left = battle.strongPointList.filter(({ camp }) => camp !== 0 && camp !== battle.selfCamp).length;
    if (left === this.leftPoints) return;
    this.leftPoints = left;
    this.labelRestEnemyPointNum.string = String(left);
  }

  // ——— events of the battle, and the result

  showStrongPointInfo({ subject, addSpeed, limitAmount }: SubjectGrid): void {
    this.nodeStrongPointInfo.active = true;
    this.labelStrongPointInfo.string = [
      `名字:${' '.repeat(10)}${cfg.get_subject_db(subject)?.name ?? '还没想好'}`,
      `增长速度:${' '.repeat(3)}${addSpeed.toFixed(2)}/秒`,
      `增长上限:${' '.repeat(4)}${limitAmount}`,
    ].join('\n');
  }
  showProp(prop: Prop, from: Place, to: Place, wait: number): void {
    this.board.showProp(prop, from, to, wait);
  }
  showBurst(kind: 'boom' | 'field', at: Place): void {
    this.board.showBurst(kind, at);
    if (kind === 'boom') game.mgrSound.play(SOUND.crash);
  }
  gameSuccess(): void {
    // The stage is finished in both modes, before any result is shown.
    game.mgrStageZint.finishStage(this.stageId);
    if (this.bBossMode) {
      this.endBoss(ALL_DAMAGE, true);
      return;
    }
    // Booked at once, so that closing the page loses nothing.
    this.end(true, game.mgrSandTable.payWin(this.battleId));
  }
  gameFailed(): void {
    if (!this.bBossMode) {
      this.end(false, []);
      return;
    }
    const { strongPointList, selfCamp } = this.gameControllerZint!;
    // How far the garrison of a foreign castle is below its limit: a limit of 100 with 35.5
    // soldiers gives 64.5. Castles of nobody count too, and it is the largest gap that matters,
    // not the sum.
    const hurt = strongPointList.filter(({ camp }) => camp !== selfCamp).map(({ limitAmount, soldierAmount }) => limitAmount - soldierAmount);
    this.endBoss(Math.floor(Math.max(0, ...hurt)) || ALL_DAMAGE, false);
  }
  private end(bWin: boolean, rewards: ResultContext['rewards']): void {
    const { battleId, stageId, fighterId } = this;
    // The ids and rewards are fixed now, and the result dialog gets settle as its click handler,
    // so an ordinary battle closes through there.
    const context: ResultContext = { battleId, stageId, fighterId, bWin, rewards, fOnClick: () => this.settle(bWin) };
    this.showEnd(bWin, () => game.mgrDirector.openDialog('vGameZintResultDialog', context));
  }
  private endBoss(damage: number, bWin: boolean): void {
    const { bossId } = this;
    // The damage is recorded before the ending is played. The boss result then closes this dialog
    // directly, without settle.
    game.mgrBossZint.tryUpdateHistoryDamage(bossId, damage);
    this.showEnd(bWin, () =>
      game.mgrDirector.openDialog('vGameZintBossResultDialog', { damage, bossId, fOnDialogClose: () => this.closeDialog(true) }),
    );
  }
  /** Shows how the battle has ended. Its minutes pass when the player closes the result. */
  private showEnd(bWin: boolean, then: () => void): void {
    // Owed in seconds: a cost of 30 minutes books 1800. In an ordinary battle settle lets them
    // pass.
    game.mgrShift.owe(60 * game.mgrSandTable.baseConfig.costTime);
    // The lines are seen from the opponent's side, so a victory of the player picks the one for
    // having lost.
    const [, lost, won] = (cfg.get_sand_table_battle_db(this.battleId) ?? cfg.get_boss_db(this.bossId))?.says ?? ['', '', ''];
    this.meet(bWin ? lost : won, bWin ? 'sad' : 'happy');
    this.self.say(bWin ? '我就说嘛！' : '再来！', bWin ? 'happy' : 'angry');
    this.labelResult.string = bWin ? '吵赢了！' : '没吵过……';
    this.labelResult.node.color = bWin ? color.leafDark : color.tomatoDark;
    this.nodeResult.active = true;
    this.nodeResult.scale = 0.3;
    game.mgrSound.play(bWin ? SOUND.levelUp : SOUND.wrong);
    // The sign grows for 0.3 seconds and stays for another 1.4, so the result opens about 1.7
    // seconds after the end.
    tween(this.nodeResult).to(0.3, { scale: 1 }, ease.backOut).delay(END_SECONDS).call(then).start();
  }
  /** Called once, when the player closes the result. */
  private settle(bWin: boolean): void {
    if (this.bSettled) return;
    this.bSettled = true;
    this.closeDialog(true);
    MsgHandler.sendMsg('MSG_ZINT_REFRESH_BUILDING_CLASS');
    game.mgrTip.showMsgTip(`消耗时间${game.mgrSandTable.baseConfig.costTime}分钟!`);
    game.mgrShift.passHours();
    if (bWin) tellFestivals({ bWell: true });
  }

  private onCapture(grid: SubjectGrid): void {
    const bOurs = grid.camp === this.gameControllerZint?.selfCamp;
    // The sound is for castles; a captured field stays silent, though it may still hold a gift.
    if (grid.bStrongPoint) game.mgrSound.play(bOurs ? SOUND.right : SOUND.wrong);
    if (!bOurs || !grid.bHaveGift) return;
    // Cleared before the reward is given, so that losing and retaking the field doesn't pay again.
    grid.bHaveGift = false;
    this.board.takeGift(grid);
    game.mgrTip.showMsgTip('随机获得一次技能使用次数!');
    game.mgrSandTable.randommAddSkillCount();
    game.mgrSandTable.addReceivedGiftCount(this.battleId);
  }
  /** Fields whose effect was shown already. Only the first board shows what a field adds to its castle. */
  private readonly tipedGrid = new Set<string>();
  private onMsgNeutreChanged(grid: SubjectGrid): void {
    const battle = this.gameControllerZint;
    if (!battle || this.stageId !== 1 || this.tipedGrid.has(grid.id)) return;
    const home = battle.strongPointList.find(({ myGrids }) => myGrids.has(grid.id));
    // A field held by one camp adds nothing to a castle of another. It isn't remembered in this
    // case, so it can still be shown once both have the same owner.
    if (!home || home.camp !== grid.camp) return;
    this.tipedGrid.add(grid.id);
    const { addSpeed } = game.mgrStageZint.getStrongPointInfo(this.stageId, grid.camp === battle.selfCamp, this.fighterId);
    this.board.tell(home, `+${addSpeed.toFixed(2)}/秒`);
  }
  private onBossGrows(): void {
    this.meet(`第${game.mgrBossZint.bossLevel}级！`, 'angry');
  }

  // ——— the three skills

  private refreshSkills(): void {
    const counts = [this.labelSkillCount1, this.labelSkillCount2, this.labelSkillCount3];
    // Skills are numbered from 1 and the array from 0, so the first label asks for skill 1.
    for (const [i, label] of counts.entries()) label.string = `x${game.mgrSandTable.getSkillCount(i + 1)}`;
    this.nodeAddSkill.active = game.mgrAd.preCheckCanTriggerAdEvent(ADD_BELIEF);
  }
  private useSkill(skill: Trick): void {
    // A tap during the lesson isn't meant to use a skill.
    if (game.mgrGuide.isGuiding()) {
      game.mgrGuide.trySendMsg('vGuideMask.click');
      return;
    }
    const battle = this.gameControllerZint;
    // Checked before a use is spent, so that a tap on a paused, covered or finished battle costs
    // nothing.
    if (!battle || !this.bCanUpate || this.bPause || battle.bGameEnd || isInterrupted(this)) return;
    if (!game.mgrSandTable.spendSkill(skill)) {
      game.mgrTip.showMsgTip('这一招用完了，格子上的礼物里还有。');
      return;
    }
    const button = { 1: this.buttonSkill1, 2: this.buttonSkill2, 3: this.buttonSkill3 }[skill].node;
    const trick = new mainSkills[skill]();
    trick.gameController = battle;
    // The place of the button is converted into the board's coordinates, because the skill works
    // on the board and the button lies in another part of the screen.
    trick.update(battle.selfCamp, this.board.node.toLocal(button.toWorld()));
    game.mgrGuide.trySendMsg('vGameZintDialog.buttonSkill.click');
  }
  onTouchButtonSkill1(): void {
    // The buttons send a message instead of calling useSkill, so a skill asked for elsewhere takes
    // the same path with the same checks.
    MsgHandler.sendMsg('MSG_USE_MAIN_SKILL', 1);
  }
  onTouchButtonSkill2(): void {
    MsgHandler.sendMsg('MSG_USE_MAIN_SKILL', 2);
  }
  onTouchButtonSkill3(): void {
    MsgHandler.sendMsg('MSG_USE_MAIN_SKILL', 3);
  }
  onTouchButtonAdSkillCount(): void {
    game.mgrAd.triggerAdEvent(ADD_BELIEF);
  }

  // ——— pausing and leaving

  onTouchButtonPause(): void {
    // Does nothing while the castles are being marked, since the battle isn't running yet.
    if (!this.bCanUpate) return;
    this.bPause = !this.bPause;
    this.nodePaused.active = this.bPause;
  }
  onTouchButtonRestart(): void {
    if (!this.bCanUpate || this.gameControllerZint?.bGameEnd) return;
    // The pause has to be lifted here, because loadStage doesn't touch it and the new board would
    // stand still.
    this.bPause = false;
    this.nodePaused.active = false;
    this.loadStage(this.stageId, false);
  }
  onTouchButtonExit(): void {
    // After the end the result is already on its way, and leaving now would close the battle under
    // it.
    if (this.gameControllerZint?.bGameEnd) return;
    // Leaving this way doesn't pass through showEnd, so no minutes are owed and no reward is
    // booked.
    game.mgrTip.alertPrompt2('不吵了？', '现在走，这一场不算输，也不算赢。', '接着吵', '不吵了', null, () => this.closeDialog());
  }
}
