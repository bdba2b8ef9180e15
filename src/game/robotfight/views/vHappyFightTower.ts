import { cfg } from '@/cfg';
import { picture } from '@/kit/build';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vHappyFightTower.prefab';

const ICON = 25;
/** Colours of the wallpaper, which differ from floor to floor. */
const walls = [0xffffff, 0xffdbe4, 0xd8efff, 0xe6ffdc, 0xfff0c0];

/** A floor of the tower. Its opponent is seen only once the floor is open. */
export class vHappyFightTower extends view<typeof prefab, { fOnClick(towerId: number): void }>() {
  private towerId = 0;

  @requireResourceLoaded
  fillData(towerId: number, curTowerId: number): void {
    this.towerId = towerId;
    const floor = cfg.get_happy_fight_tower_db(towerId)!;
    const { mgrHappyFight } = game;
    const bOpen = mgrHappyFight.isCanStartPower(towerId, false);
    const bWon = mgrHappyFight.getTowerPassCount(towerId) > 0;
    for (const wall of [this.nodeRoom, ...this.nodeRoom.children]) wall.color = walls[towerId % walls.length]!;
    this.labelTitle.string = floor.title;
    this.labelSays.string = bWon ? '我歇了。' : floor.says;
    this.nodeSays.active = bOpen;
    this.nodeSelect.active = towerId === curTowerId;
    this.nodeDark.active = !bOpen;
    this.nodeWon.active = bWon;
    this.nodeGuard.active = bOpen;
    this.labelLevel.string = `${floor.level}级`;
    this.figureGuard.show(bOpen ? cfg.get_robot_db(floor.robotId)!.spine : '', bWon ? 'idle' : 'idle_wq');
    this.nodeProps.removeAllChildren();
    this.nodeProps.width = floor.props.length * ICON;
    for (const [i, [propId]] of floor.props.entries())
      this.nodeProps
        .addChild(picture(cfg.get_happy_fight_prop_db(propId)!.icon, { width: ICON, height: ICON }))
        .setPosition((i - (floor.props.length - 1) / 2) * ICON, 0);
  }
  onTouchButtonFloor(): void {
    this.context.fOnClick(this.towerId);
  }
}
