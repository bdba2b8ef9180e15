import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { ownRobotData } from '../days';
import { pictures, robots } from './preload';
import { fillPrize } from './prizeSlot';
import type { vHappyFightTower } from './vHappyFightTower';
import type prefab from './vHappyFightTowerDialog.prefab';

/** The player chooses a floor of the tower and fights there. */
export class vHappyFightTowerDialog extends dialog<typeof prefab>() {
  curTowerId = 0;

  override _getPreloadRess() {
    return [...pictures('game/robothall/night', 'game/robothall/stairs', 'game/robothall/room'), ...robots()];
  }
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.nodeListTower.setCells('vHappyFightTower', (cell: vHappyFightTower, towerId: number) => {
      cell.context.fOnClick = (id) => this.choose(id);
      cell.fillData(towerId, this.curTowerId);
    });
    this.figureOwn.show(cfg.get_robot_db(game.mgrHappyFight.getRobotId())?.spine ?? '', 'idle');
    this.fill();
  }
  private fill(): void {
    const floors = Object.values(cfg.get_happy_fight_tower_db_map())
      .map(({ id }) => id)
      .sort((a, b) => b - a);
    this.curTowerId = game.mgrHappyFight.getCurTowerId();
    this.nodeListTower.setDatas(floors);
    this.nodeListTower.scrollToIndex(floors.indexOf(this.curTowerId));
    this.fillPanel();
  }
  private fillPanel(): void {
    const floor = cfg.get_happy_fight_tower_db(this.curTowerId);
    if (!floor) return;
    this.labelTitle.string = floor.title;
    this.labelDesc.string = floor.desc;
    this.labelBtn.string = `挑战${floor.title}`;
    const bFirst = game.mgrHappyFight.getTowerPassCount(this.curTowerId) <= 0;
    const rewards = bFirst ? floor.firstRewards : floor.repeatRewards;
    for (const [i, slot] of this.nodeRewardLayout.children.entries()) {
      const reward = rewards[i];
      slot.active = reward !== undefined;
      if (reward) fillPrize(slot, reward, bFirst);
    }
  }
  private choose(towerId: number): void {
    if (towerId === this.curTowerId || !game.mgrHappyFight.isCanStartPower(towerId, true)) return;
    this.curTowerId = towerId;
    this.nodeListTower.refreshActiveCells();
    this.fillPanel();
  }
  onTouchButtonStart(): void {
    const floor = cfg.get_happy_fight_tower_db(this.curTowerId);
    if (!floor || !game.mgrHappyFight.isCanStartPower(this.curTowerId, true)) return;
    game.mgrTask.commitData('MSG_HAPPY_FIGHT_JOIN_TOWER', 1);
    game.mgrDirector.openDialog('vHappyFightDialog', {
      bTower: true,
      towerId: this.curTowerId,
      myRobotData: { ...ownRobotData(), props: game.mgrHappyFight.getHaveProps() },
      enemyRobotData: {
        base64Name: '',
        robotId: floor.robotId,
        robotLevel: floor.level,
        props: floor.props.map(([propId, level]) => ({ propId, level })),
      },
      fOnDialogClose: () => this.isValid && this.fill(),
    });
  }
}
