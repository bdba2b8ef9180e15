import { cfg } from '@/cfg';
import { MAX_Z, Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import type { ExtraOption } from '@/game/story/mgrStory';
import { picture, show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { randomOne } from '@/zvframework/tools/random';
import type { ViewBase } from '@/zvframework/view/ViewBase';
import type { BuildInfo } from '../record';
import type { MapBuildBuild } from './MapBuildBuild';

const SITE = 'game/mapBuild/build1/building';
/** Pictures behind the shop window, by the state of the sign. A shop that never had goods shows closed shutters instead. */
const fronts = ['', 'rich', 'bare', '', 'trouble', ''] as const;
/** Distance of the sign from the upper right corner of the shop. */
const SIGN = { right: 46, down: 150 } as const;
/** Height above a building site at which its remaining time is shown. Any higher, clock and purse would cover the text. */
const OVER_DOOR = 110;
/** Opacity of a shop with the player behind it. */
const SEE_THROUGH = 120;

/**
 * How a built shop looks from the street: a site with its remaining time, or the shop with sign and window. Also offers what can be done at its door.
 */
export class ShopFront {
  private site: Node | null = null;
  private hours: (ViewBase & { refresh(uid: number): void }) | null = null;
  private sign: Sprite | null = null;
  private front: Sprite | null = null;

  constructor(private readonly shop: MapBuildBuild) {}
  private get info(): BuildInfo | undefined {
    return game.mgrMapBuild.getBuildInfo(this.shop.uid);
  }

  /** Called a few times a second. `ui`: the node with the shop's picture. */
  refresh(ui: Node): void {
    const { info, shop } = this;
    if (!info) return;
    const bSite = info.bBuildIng || info.bRemoveIng;
    ui.active = !bSite;
    if (bSite) this.showSite();
    else {
      this.hideSite();
      shop.refreshLevel();
      this.showHowItFares(ui, info);
    }
  }
  private showHowItFares(ui: Node, { uid, goods }: BuildInfo): void {
    const { shop } = this;
    const hang = (): Sprite => {
      const node = ui.addChild(new Node(), 2);
      node.setAnchorPoint(0, 0);
      return node.addComponent(Sprite);
    };
    this.front ??= hang();
    this.sign ??= hang();
    const state = game.mgrMapBuild.getBuildSignState(uid);
    this.sign.node.setPosition(shop.width - SIGN.right, shop.height - SIGN.down);
    show(this.sign, `game/mapBuild/sign/sign${shop.row.signType}_${state}`);
    const front = state === 2 && goods.length === 0 ? 'closed' : fronts[state];
    this.front.node.active = front !== '';
    if (front) show(this.front, `game/district/front-${front}`);
  }

  private showSite(): void {
    const node = this.shop.resNode!;
    if (!this.site) {
      this.site = node.addChild(picture(SITE), 1);
      this.site.name = 'construction';
      this.site.setAnchorPoint(0, 0);
      this.hours = node.addChild(
        game.mgrDirector.createView('vMapBuildUnderConstruction', {
          fOnCbAd: () => game.mgrDirector.openDialog('vMapBuildAddSpeedDialog', { uid: this.shop.uid }),
        }),
        MAX_Z,
      ) as ViewBase & { refresh(uid: number): void };
      this.hours.setPosition(this.shop.width / 2, OVER_DOOR);
    }
    this.site.active = true;
    this.hours!.refresh(this.shop.uid);
    // Hides the remaining time while the buttons of the building screen are shown in its place.
    if (this.shop.isOperateShowIng()) this.hours!.active = false;
  }
  /** Keeps the remaining time readable when the map is zoomed out. */
  fitPanels(scale: number): void {
    if (this.hours) this.hours.scale = scale;
  }
  private hideSite(): void {
    if (this.site) this.site.active = false;
    if (this.hours) this.hours.active = false;
  }

  // ——— customers

  showTitle(): void {
    const { shop } = this;
    const row = game.mgrGame.getNpcFeedbackConfig(shop.interactiveName);
    if (!row) return;
    const middle = { titleOffsetX: shop.width / 2, effX: shop.x + shop.width / 2, effY: shop.y };
    shop.showSpecialInteractiveTitle({ label: shop.row.name, kind: 'talk', place: { ...row, ...middle }, onClick: () => this.enter() });
  }
  private enter(): void {
    const { info } = this;
    if (info?.bRemoveIng) game.mgrTip.showMsgTip('正在拆除中');
    else if (info?.bBuildIng) game.mgrTip.showMsgTip('正在修建中');
    else if (info) this.checkContent();
  }
  /** Lets the shopkeeper and a customer speak, then offers what can be done in the shop. */
  checkContent(): void {
    const { uid, buildId, interactiveName: tag } = this.shop;
    const { storyID, optionIds, guests } = game.mgrMapBuild.getBuildDbData(buildId)!;
    const rows = optionIds.flatMap((id) => cfg.get_fix_NPC_option_db(id) ?? []).filter((row) => game.GameProxy.isOffered(row));
    const meant = game.mgrPlot.getMeant('ownShop', rows);
    const options: ExtraOption[] = [...rows.map((row) => ({ content: row.name, bTask: row === meant })), { content: '下次再说' }];
    const guest = randomOne(guests);
    game.GameProxy.playStory(
      storyID,
      guest ? `排队的人：${guest}` : '',
      options,
      (number) => {
        const row = rows[number - 1];
        if (row) game.GameProxy.tryUseOption(row, tag, { uid });
      },
      tag,
    );
  }

  /** Returns the opacity of the shop: it is transparent while the player stands behind it. */
  opacityFor({ x, y }: { x: number; y: number }): number {
    const { shop } = this;
    const bBehind = x > shop.x && x < shop.x + shop.width && y > shop.y + 60 && y < shop.y + shop.height;
    return bBehind ? SEE_THROUGH : 255;
  }
}
