import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { DragFromList } from '@/kit/dragFromList';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { vectorToDegress } from '@/zvframework/tools/geometry';
import type { ViewBase } from '@/zvframework/view/ViewBase';
import { scene } from '@/zvframework/view/view';
import type { buildStage } from './buildStage';

/** Pages of the drawer that all grounds have. */
export const PAGE = { build: 1, decorate: 2 } as const;

/** A cell of the drawer; it hands on every phase of a touch. */
export interface PageCell extends ViewBase<{ fOnTouch?(touch: Touch, cell: PageCell): void }> {
  itemId: number;
  fillData(id: number, used: number): void;
}
/** A cell of the strip that says which kinds are shown. */
interface TypeCell extends ViewBase<{ fOnClick?(type: number): void }> {
  fillData(type: number, chosen: number, page: number): void;
}
/** What the player reads about a thing of the drawer. */
export interface DetailPanel extends ViewBase {
  fillData(page: number, id: number): void;
}

/** Upwards out of the drawer, within so many degrees of straight up. */
const STEEP = 60;
/** The same for a finger that has left the drawer. */
const SLANTING = 78;
const PULLED = 5;

/** The drawer of a building ground: its pages, the kinds on each, and how something is pulled out of it. What lies there says the ground. */
export abstract class BuildDrawer extends scene<ReturnType<typeof buildStage<[], []>>>() {
  viewDetail!: DetailPanel;

  _curPage = 0;
  /** By page, the kind that is shown; 0 for all. */
  _pageTypes: Record<number, number> = {};
  private readonly drags = new DragFromList(this);
  private bottomHome = 0;

  /** Views of the cells of both pages and of the strip, and of what tells more about a thing. */
  protected abstract readonly cells: { build: string; decorate: string; type: string; detail: string };
  /** What lies on a page; type 0 is everything. */
  protected abstract getPageIds(page: number, type: number): number[];
  protected abstract getTypeIds(page: number): number[];
  /** While one may not take anything. */
  protected get isResting(): boolean {
    return false;
  }
  /** How many of them the player has out of the bag, without having built them. */
  abstract getAllPutBuildUsedDecorateItem(id: number): number;
  /** What the finger holds then; nothing, once the player was told why not. */
  protected abstract take(page: number, id: number): Node | null;
  abstract doHoldBuildMove(touch: Point): void;
  abstract doHoldBuildTouchEnd(touch: Point): void;

  protected buildUi(): void {
    for (const [page, list] of this.pageLists) {
      const listen = (touch: Touch, cell: PageCell) => this.onTouchPageItem(page, touch, cell);
      const filled = list.setCells(page === PAGE.build ? this.cells.build : this.cells.decorate, (cell: PageCell, id: number) => {
        cell.context.fOnTouch = listen;
        cell.fillData(id, this.getAllPutBuildUsedDecorateItem(id));
      });
      this.drags.from(filled, {
        means: (touch) => this.isPulledUp(touch),
        take: (id) => this.take(page, id),
        over: (at) => this.doHoldBuildMove(at),
        drop: (at) => this.doHoldBuildTouchEnd(at),
      });
    }
    this.nodeListPageType.setCells(this.cells.type, (cell: TypeCell, type: number) => {
      cell.context.fOnClick = (chosen) => this.onClickTypeItem(chosen);
      cell.fillData(type, this._pageTypes[this._curPage] ?? 0, this._curPage);
    });
    this.tabsPage.fOnChosen = (index) => this.doSelectPage(index + 1);
  }
  protected fillData(): void {
    this.bottomHome = this.nodeBottom.y;
    this.viewDetail = this.nodeDetailParent.addChild(game.mgrDirector.createView(this.cells.detail)) as unknown as DetailPanel;
    this.setDetailActive(false);
  }
  private get pageLists(): readonly (readonly [page: number, list: ReuseList])[] {
    return [
      [PAGE.build, this.nodeListPageBuild],
      [PAGE.decorate, this.nodeListPageDecorate],
    ];
  }

  // ——— pages

  doSelectPage(page: number): void {
    if (this._curPage === page) return;
    this._curPage = page;
    this.tabsPage.choose(page - 1, true);
    for (const [kind, list] of this.pageLists) list.active = kind === page;
    this.fillPage(true);
  }
  /** `reset`: the strip gets other kinds as well. A ground with a page of its own also shows and fills it here. */
  protected fillPage(reset: boolean): void {
    const list = this.pageLists.find(([page]) => page === this._curPage)?.[1];
    list?.setDatas(this.getPageIds(this._curPage, this._pageTypes[this._curPage] ?? 0));
    if (reset) {
      list?.jumpToHead();
      this.nodeListPageType.setDatas([0, ...this.getTypeIds(this._curPage)]);
    } else this.nodeListPageType.refreshActiveCells();
  }
  onClickTypeItem(type: number): void {
    this._pageTypes[this._curPage] = type;
    this.fillPage(false);
  }
  /** What is in the bag, or new, has changed. */
  protected refreshCells(): void {
    for (const [, list] of this.pageLists) list.refreshActiveCells();
  }
  /** Along the drawer a finger scrolls. Once it is out of it, it carries something, however far to the side it goes. */
  private isPulledUp(touch: Touch): boolean {
    const [start, at] = [touch.getStartLocation(), touch.getLocation()];
    const way = { x: at.x - start.x, y: at.y - start.y };
    const bOut = !this.nodeBottom.hitTest(at);
    return Math.hypot(way.x, way.y) >= PULLED && Math.abs(vectorToDegress(way) - 90) <= (bOut ? SLANTING : STEEP);
  }
  private onTouchPageItem(page: number, touch: Touch, cell: PageCell): void {
    if (!touch.isClick() || this.isResting) return;
    this.setDetailActive(true);
    this.viewDetail.fillData(page, cell.itemId);
  }

  // ——— what is to be seen of it

  setDetailActive(bShown: boolean): void {
    this.viewDetail.active = bShown;
  }
  /** The drawer sinks away while something is in the hand. */
  setBottomShow(bShown: boolean): void {
    stopTweens(this.nodeBottom);
    const y = bShown ? this.bottomHome : this.bottomHome - this.nodeBottom.height - 90;
    tween(this.nodeBottom)
      .to(bShown ? 0.24 : 0.16, { y }, bShown ? ease.backOut : ease.quadIn)
      .start();
  }
}
