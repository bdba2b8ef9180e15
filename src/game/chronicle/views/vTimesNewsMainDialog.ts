/*
 * Tells the news of the current stage line by line and then turns the window into a map that can
 * be dragged and tapped. onResourceLoaded prepares the map and the stage panel, and then goes to
 * read, or straight to timesNewOver if the news is known. The lines form a chain through nextIds,
 * and curConversationData is the place in it. timesNewOver is the turning point: it stores the
 * news as read, shows the map and fills showInMapNode, from which the arrows are drawn. Later
 * drags go through setMapPos, which keeps the arrows in step with the map.
 */
import { cfg } from '@/cfg';
import { ASSET } from '@/engine/assets';
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { picture, show, skin, words } from '@/kit/build';
import { pointOut } from '@/kit/pointOut';
import { type Splashed, splashIn, splashTo } from '@/kit/splash';
import { color } from '@/kit/style';
import { TypedLine } from '@/kit/TypedLine';
import { TownPicture } from '@/world/TownPicture';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { dialog } from '@/zvframework/view/view';
import type { TimesNewsConversationRow, TimesPlaceDescRow, TimesProgressRow } from '../rows';
import type prefab from './vTimesNewsMainDialog.prefab';

const SIGN = 0.08;
const FOLD = 0.2;
/**
 * Number of cells in the stage panel, whatever the table holds; a cell without a reached stage
 * shows question marks.
 */
const STAGES = 4;
/** Design units that the panel of stages folds down. */
const DOWN = 83;
/**
 * The width is also the distance by which a further mark at the same place moves aside.
 */
const MARK = { width: 44, height: 54 } as const;
/** Size of a house for taps, in design units. */
const HOUSE = 84;
/** Design units between the arrows and the rim of the map. */
const RIM = 22;

/** The chronicle of the town: its news line by line, and then a map to explore. */
export class vTimesNewsMainDialog extends dialog<typeof prefab, Splashed>() {
  /**
   * Era and stage are taken once, when the dialog is created, and the panel keeps to them while it
   * is open.
   */
  private times = game.mgrTimeNews.getCurTimes();
  private stage = game.mgrTimeNews.getCurStage();
  private timesData!: TimesProgressRow;
  private curConversationData: TimesNewsConversationRow | undefined;
  /**
   * Turns true at the end of the news and blocks dragging in the window until then, as the map is
   * still hidden.
   */
  private playOver = false;
  private bFolded = false;
  private homeY = 0;
  private town!: TownPicture;
  /**
   * The same paths serve for preloading and for showPicture, so the pictures are requested before
   * the map is built from them.
   */
  private readonly pictures = TownPicture.halves();
  private typed!: TypedLine;
  /**
   * One entry per place name, however many marks it has. The order matters too: the map opens at
   * the first entry.
   */
  private readonly showInMapNode = new Map<string, { pointer: Node; at: Point }>();

  override _getPreloadRess() {
    return this.pictures.map((path) => ({ path, assetType: ASSET.spriteFrame }));
  }
  override onResourceLoaded(): void {
    this.figureHost.show('NPCxiaoye');
    this.bFullScreen = true;
    const { mgrTimeNews } = game;
    // Opening the dialog is enough to clear this flag; the news needn't be read to its end.
    mgrTimeNews.setShowTimesNews();
    this.typed = new TypedLine(this.labelConversation, SIGN);
    this.timesData = mgrTimeNews.getCurTimeConfig();
    this.showPicture();
    this.fillDdata();
    this.nodeRoot.active = false;
    // Kept before any folding, so that a fold broken off halfway still returns to the right
    // height.
    this.homeY = this.nodeDown.y;
    const news = cfg.get_times_news_db(this.timesData.timeNewsId);
    show(this.spriteNewsMapIcon, news?.newsMapIcon ?? '');
    // Without a news row the id is 0, the same value that ends a chain of lines.
    this.curConversationData = cfg.get_times_news_conversation_db(news?.conversationId ?? 0);
    // News that the player has read opens at its end.
    if (mgrTimeNews.isLookOutNew()) this.timesNewOver();
    else this.read();
    splashIn(this);
  }

  // ——— the broadcast

  private get next(): TimesNewsConversationRow | undefined {
    return cfg.get_times_news_conversation_db(this.curConversationData?.nextIds ?? 0);
  }
  /** Writes the next line. The last one isn't written, but appears below the map at once. */
  private read(): void {
    // Stays hidden until the line is fully written, so a line can't be skipped halfway.
    this.buttonContinue.node.active = false;
    // With three lines, the first two are typed, each followed by the button; on the third there
    // is no next one, so timesNewOver shows it at once. News of a single line goes there directly.
    if (!this.next) this.timesNewOver();
    else
      this.typed.say(this.curConversationData!.desc, () => {
        this.buttonContinue.node.active = true;
      });
  }
  private timesNewOver(): void {
    const { mgrTimeNews } = game;
    // The check spares a needless save when old news is opened again.
    if (!mgrTimeNews.isLookOutNew()) mgrTimeNews.lookOutNew();
    // Runs to the end of the chain, also from its first line if the news was known. The nextIds
    // must not form a circle, or this would never end.
    while (this.next) this.curConversationData = this.next;
    this.labelConversation.string = this.curConversationData?.desc ?? '';
    this.playOver = true;
    this.nodeNoLook.active = false;
    // Keeps timesNewOver from running twice through a further tap, which would put all houses and
    // marks on the map again.
    this.buttonContinue.node.active = false;
    for (const node of [this.nodeRoot, this.nodeDown, this.buttonDown.node, this.buttonNotice.node, this.buttonChange.node]) node.active = true;
    // Has to come before the next line, which reads the first entry that this fills in. With no
    // marked place the map opens at its origin.
    this.markPlaces();
    const first = this.showInMapNode.values().next().value?.at ?? { x: 0, y: 0 };
    this.town.lookAt(first);
    // Needed because lookAt moves the map without setMapPos, so the arrows aren't placed yet.
    this.updateTipNode();
  }
  onTouchButtonContinue(): void {
    this.curConversationData = this.next ?? this.curConversationData;
    this.read();
  }

  // ——— progress of the era

  private fillDdata(): void {
    const { mgrTimeNews } = game;
    const stages = mgrTimeNews.getTimesProgressDatas(this.times);
    for (let i = 1; i <= STAGES; i++) {
      // At stage 2 the first cell is a plain plate, the second is red, and the third and fourth
      // are switched off.
      const cell = skin(this.stage > i ? 'plate' : this.stage === i ? 'plateRed' : 'cardOff', 132, 40);
      const reached = this.stage >= i ? stages[i] : undefined;
      const { node } = words(reached?.name ?? '？？？？', 'label', {
        color: this.stage >= i ? color.white : color.ink2,
      });
      node.y = 2;
      cell.addChild(node);
      // Centres the row: with four cells the positions are −207, −69, 69 and 207. The step of 138
      // leaves 6 units between cells 132 wide.
      this.nodeProgress.addChild(cell).setPosition((i - (STAGES + 1) / 2) * 138, 0);
    }
    this.labelTimeNews.string = this.timesData.quickReportDesc;
    // A stage with a condition may never come, so it isn't announced.
    const next = stages[this.stage + 1];
    const after = next?.condition ? undefined : next;
    this.richTextNextStageDesc.string = after ? `<color=#2f7d28>第${after.startTimes}天</color>，翻到下一页` : '下一页还没有写';
  }
  /** Folds the panel of stages down or up again, also in the middle of its movement. */
  onTouchButtonDown(): void {
    this.bFolded = !this.bFolded;
    // Without this, the old movement would go on beside the new one. Both targets are counted from
    // homeY and not from the present height, so quick taps don't add up.
    stopTweens(this.nodeDown);
    tween(this.nodeDown)
      .to(FOLD, this.bFolded ? { y: this.homeY - DOWN, opacity: 0 } : { y: this.homeY, opacity: 255 })
      .start();
  }

  // ——— the map

  private showPicture(): void {
    this.town = new TownPicture(this.nodeRoot, [this.spriteBg1, this.spriteBg2], this.pictures, () => this.nodeMap);
    registerTouchHandler(this.nodeMap, (touch) => {
      if (this.playOver && touch.bMove) this.setMapPos(this.nodeRoot.x + touch.getDeltaX(), this.nodeRoot.y + touch.getDeltaY());
    });
  }
  /** Lets the player tap every place, and puts marks above some houses. */
  private markPlaces(): void {
    // A place that the town picture has no position for is dropped here and gets no house to tap.
    const places = Object.values(cfg.get_times_place_desc_db_map()).flatMap((place) => {
      const at = this.town.placeOf(place.placeName);
      return at ? [{ place, at }] : [];
    });
    for (const { place, at } of places) {
      const house = this.nodeMapBulid.addChild(new Node(`house${place.placeName}`)).setContentSize(HOUSE, HOUSE);
      // The tapped square doesn't decide the place by itself: touched gets the whole list, since
      // squares of 84 units may overlap.
      this.letChoose(house.setPosition(at.x, at.y + TownPicture.ABOVE), (touch) => this.town.touched(places, touch));
    }
    const { hightLightPlaceId, questionPlaceId, plaintPlaceId } = this.timesData;
    const kinds = [
      [hightLightPlaceId, 'callTask', '!'],
      [questionPlaceId, 'callTalk', '?'],
      [plaintPlaceId, 'callProblem', '唉'],
    ] as const;
    // The order of the kinds decides which mark stands in the middle and which place the map opens
    // at: a highlighted one, if there is one with a position.
    for (const [ids, sign, says] of kinds)
      for (const id of ids) {
        const place = cfg.get_times_place_desc_db(id);
        const at = place && this.town.placeOf(place.placeName);
        // An id without a row, or a place without a position, is passed over.
        if (place && at) this.markPlace(place, at, sign, says);
      }
  }
  private markPlace(place: TimesPlaceDescRow, at: Point, sign: string, says: string): void {
    const node = new Node(place.placeName).setContentSize(MARK.width, MARK.height);
    const bubble = node.addChild(picture(`2d/ui/kit/${sign}`));
    bubble.addChild(words(says, 'name', { size: 20, color: color.white }).node).y = 5;
    CustomTween.scaleForever(bubble);
    // The first mark stands at the place itself, the second 44 units to the right. This asks
    // showInMapNode before the entry is made below, so the order must stay.
    this.nodeMapBulid.addChild(node).setPosition(at.x + (this.showInMapNode.has(place.placeName) ? MARK.width : 0), at.y + MARK.height / 2);
    // A mark stands for one known place, so unlike a house it doesn't ask touched.
    this.letChoose(node, () => ({ place, at }));
    // A further mark can be tapped but gets no arrow of its own, as both would point to the same
    // spot.
    if (this.showInMapNode.has(place.placeName)) return;
    const pointer = this.nodePointers.addChild(picture('icon/up-arrow', { width: 30, height: 30 }));
    this.showInMapNode.set(place.placeName, { pointer, at });
  }
  private letChoose(node: Node, meant: (touch: Touch) => { place: TimesPlaceDescRow; at: Point } | undefined): void {
    registerTouchHandler(node, (touch) => {
      // Houses and marks lie over the window, so a drag that starts on one has to move the map as
      // well.
      if (touch.bMove) this.setMapPos(this.nodeRoot.x + touch.getDeltaX(), this.nodeRoot.y + touch.getDeltaY());
      // A drag across a house isn't a click, so it moves the map without choosing anything.
      const chosen = touch.isClick() && meant(touch);
      if (chosen) this.choose(chosen.place, chosen.at);
    });
  }
  private choose({ placeName, desc }: TimesPlaceDescRow, at: Point): void {
    this.nodeMapChoose.active = true;
    this.nodeMapChoose.setPosition(at.x, at.y);
    this.nodeLeft.active = true;
    // The first sentence of the text is the title. '车站。人多。' gives the title '车站' and the text
    // '人多。'.
    const [title, ...rest] = desc.split('。');
    this.labelPlace.string = title ?? placeName;
    this.labelLeftDesc.string = rest.join('。');
  }
  onTouchButtonLeft(): void {
    this.nodeLeft.active = false;
    this.nodeMapChoose.active = false;
  }
  private setMapPos(x: number, y: number): void {
    // The arrows are computed from the position of nodeRoot, so the move has to come first.
    this.town.moveTo(x, y);
    this.updateTipNode();
  }
  /** Shows an arrow at the rim for each marked place outside the visible part of the map. */
  private updateTipNode(): void {
    // For the window of 956 by 352 these are 456 and 154, counted from its middle.
    const [halfX, halfY] = [this.nodeMap.width / 2 - RIM, this.nodeMap.height / 2 - RIM];
    const { x, y, scale } = this.nodeRoot;
    // Turns a position on the map into one in the window. At scale 1 with the map at x −100, a
    // place at x 600 lands at 500, beyond the limit of 456.
    for (const { pointer, at } of this.showInMapNode.values()) pointOut(pointer, { x: at.x * scale + x, y: at.y * scale + y }, halfX, halfY);
  }

  // ——— buttons

  onTouchButtonNotice(): void {
    game.mgrDirector.openDialog('vTimesNewsNoticeDialog');
  }
  onTouchButtonChange(): void {
    splashTo(this, 'vRadioStationDialog');
  }
  onTouchButtonDialogClose(): void {
    this.closeDialog();
  }
}
