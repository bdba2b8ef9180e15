/*
 * Buildings the player can put on the land, and what they offer once they stand there. The table
 * row found by `buildingId` gives the look to the base class, and the name, story, options and
 * product to this one. Placing and removing go through `game.mgrHouseManor`. In game mode,
 * updateInSight keeps the sign of a full store and the title up to date, and a click on the title
 * leads to the building's story.
 */
import { cfg } from '@/cfg';
import { Node } from '@/engine/node';
import type { ExtraOption } from '@/game/story/mgrStory';
import { picture } from '@/kit/build';
import { theWorld } from '@/world/actors/theWorld';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { MANOR_BUILD_TYPE, type ManorBuildingRow, type ManorBuildType } from '../rows';
import { ManorThing } from './ManorThing';

const messages = {
  installed: 'MSG_MAP_MANOR_BUILD_LOAD_OVER_INSTALL',
  uninstalled: 'MSG_MAP_MANOR_BUILD_LOAD_OVER_UNINSTALL',
  cancelled: 'MSG_MAP_MANOR_BUILD_CANCEL',
  created: 'MSG_MAP_MANOR_BUILD_CREATE_SUC',
} as const;

/** A building on the land that makes or does something, standing or being placed. */
export class ManorBuilding extends ManorThing {
  protected override readonly messages = messages;
  /** The sign of a full store, over the roof. */
  private full: Node | null = null;

  constructor(buildingId: number, parent: Node) {
    // The table must have a row for this id, because the base constructor reads its `prefab` at
    // once. The getter `row` can't be used here: `this` doesn't exist before super returns.
    super(cfg.get_manor_building_db(buildingId)!, parent, buildingId);
  }
  private get row(): ManorBuildingRow {
    return cfg.get_manor_building_db(this.buildingId)!;
  }
  override getType(): ManorBuildType {
    return MANOR_BUILD_TYPE.build;
  }
  override onClickSure(): void {
    if (game.mgrHouseManor.tryDoCreateBuild(this.areaColIdx, this.areaRowIdx, this.buildingId)) MsgHandler.sendMsg(this.messages.created, this);
  }
  override onClickDelete(): void {
    game.mgrHouseManor.tryDoRemoveBuild(this.uid);
  }

  // ——— for the player on the land

  override updateInSight(): void {
    // Without a uid the building is still being placed, so it gets no title. showFull needs the
    // loaded `resNode`.
    if (!this.uid || !this.isResLoaded() || !theWorld.current?.bGameMode) return;
    this.showFull();
    const row = game.mgrGame.getNpcFeedbackConfig(this.interactiveName);
    if (!row) return;
    // Spread after the row below, so these values replace those of the same name in the row.
    const middle = { titleOffsetX: this.width / 2, effX: this.x + this.width / 2, effY: this.y };
    this.showSpecialInteractiveTitle({ label: this.row.name, kind: 'talk', place: { ...row, ...middle }, onClick: () => this.checkContent() });
  }
  /** Shows from afar that the store is full. */
  private showFull(): void {
    const { produceId } = this.row;
    const bFull = produceId !== undefined && game.mgrHouseManor.isGenerateFull(this.uid);
    // The sign is made when the store is first seen full. Later calls only switch it on and off,
    // so there is never a second one.
    if (bFull && !this.full) {
      this.full = this.resNode!.addChild(new Node('full'), 1).setPosition(this.width / 2, this.height + 30);
      this.full.addChild(picture('game/manor/place'));
      this.full.addChild(picture(cfg.get_item_template_db(produceId)!.icon, { width: 40, height: 40 })).setPosition(0, 2);
      this.full.scale = 0.8;
    }
    if (this.full) this.full.active = bFull;
  }
  /** Plays the building's story, with its options. */
  checkContent(): void {
    const { storyID, optionIds } = this.row;
    const rows = optionIds.flatMap((id) => cfg.get_fix_NPC_option_db(id) ?? []).filter((row) => game.GameProxy.isOffered(row));
    const options: ExtraOption[] = [...rows.map(({ name }) => ({ content: name })), { content: '下次再说' }];
    const tag = this.interactiveName;
    game.GameProxy.playStory(
      storyID,
      '',
      options,
      (number) => {
        // Numbers count from 1. With two offered rows, 1 and 2 pick rows[0] and rows[1]; 3 is the
        // added last option, finds no row and does nothing.
        const row = rows[number - 1];
        if (row) game.GameProxy.tryUseOption(row, tag, { uid: this.uid });
      },
      tag,
    );
  }
}
