import { cfg } from '@/cfg';
import { wish } from '@/engine/layout';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { piece } from '@/kit/piece';
import { scenePicture } from '@/kit/windowSky';
import { bubble, column, icon, row, say } from '@/kit/words';
import { isSistersLife } from '@/world/role/whoseLife';
import { game } from '@/zvframework/game';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import { mgrNight, type Sleeper } from './mgrNight';
import { spansOf } from './rest';
import type prefab from './views/vLightEventDialog.prefab';

interface NightChoiceContext {
  fOnFinished?(chatId?: number | string, wakeAt?: { name: string; offsetY: number }): void;
}
/** Icons of mood, fullness and health. */
const STATES = ['mood', 'food', 'health'] as const;
/** Cards narrower than this are also lower, because their picture of the room is smaller. */
const SLIM = 160;
const PARK = { name: 'BuildingPark', offsetY: -50 };

/** The end of a day. The player chooses one of their beds; a single one is taken at once, and without any they sleep in the park. */
export abstract class NightChoice extends dialog<typeof prefab, NightChoiceContext>() {
  private places: Sleeper[] = [];
  private chosen: Sleeper | undefined;
  /** Whether the player is already where they sleep, so that there is no choice. */
  private bIsThere = false;

  constructor(context: NightChoiceContext & DialogContext = {}) {
    // When the dialog is closed by force, the night is over as well.
    super({ ...context, bImmediately: true, fOnDialogClose: () => this.left || context.fOnFinished?.() });
  }
  /** Whether the night continues in another dialog. */
  private left = false;

  /** Whether the player can also dream of a later life on a bench in the park. */
  protected get bDreamsOutside(): boolean {
    return true;
  }

  override isShadowEnabled(): boolean {
    return false;
  }

  override onResourceLoaded(): void {
    this.places = mgrNight.bedsLeft();
    this.bIsThere = this.places[0]?.type === mgrNight.staysAt;
    this.chosen = this.places.at(-1);
    this.nodeRoot.active = this.places.length > 1;
    if (this.nodeRoot.active) this.refreshSelect();
    this.opacity = 0;
    tween(this as NightChoice)
      .to(0.5, { opacity: 255 })
      .call(() => {
        this.bFullScreen = true;
        if (!this.chosen && this.bDreamsOutside) this.dreamFirst(() => this.goToPark());
        else if (!this.chosen) this.goToPark();
        else if (this.places.length === 1) this.doSure();
      })
      .start();
  }

  private refreshSelect(): void {
    this.nodePlaces.removeAllChildren();
    this.labelAbout.string = [this.chosen?.about(), this.chosen?.how?.()].filter(Boolean).join('，');
    const width = Math.min(226, 560 / this.places.length - 16);
    for (const [i, place] of this.places.entries()) {
      const room = piece(() => scenePicture(place.scene(), width - 26));
      const gains = spansOf(place.nights()).map((span, state) => row([icon(STATES[state]!, 16), say(span, 'number', { size: 14 })], { gap: 2 }));
      const card = bubble(place === this.chosen ? 'cardOn' : 'card', [room, say(place.says, 'title'), column(gains, { gap: 2 })], {
        width,
        height: width < SLIM ? 190 : 210,
        gap: 8,
      }).build();
      if (place === this.places.at(-1)) this.refreshParents(card);
      card.setPosition((i - (this.places.length - 1) / 2) * (width + 16), 0);
      registerTouchHandler(card, () => this.doSelectLiveType(place.type));
      this.nodePlaces.addChild(card);
    }
  }
  doSelectLiveType(type: number): void {
    this.chosen = this.places.find((place) => place.type === type) ?? this.chosen;
    this.refreshSelect();
  }
  /** Shows the family on the card of the best place, while they have a home in town. */
  private refreshParents(card: Node): void {
    if (!game.mgrHouseBuy.isFamilyInTown() || !game.mgrHouseBuy.getParentsLiveType()) return;
    const family = ['NPCFather', 'NPCMother', ...(game.mgrHouseBuy.isSisterComed() ? ['NPCSister'] : [])];
    for (const [i, name] of family.entries()) {
      const one = picture(`portrait/${name}/face`, { width: 38, height: 38 });
      wish(one, { free: true });
      card.addChild(one).setPosition(card.width / 2 - 20 - 34 * i, card.height / 2 - 4);
    }
  }
  onTouchButtonOk(): void {
    if (!this.bClosing) this.doSure();
  }

  /** Plays the dream of a later life first, if it is due. */
  private dreamFirst(next: () => void): void {
    if (!game.mgrWorkingRoad.isCanEnterFutureDream()) {
      next();
      return;
    }
    const view = isSistersLife() ? 'v2WorkingRoadSpecialDialog' : 'vWorkingRoadSpecialDialog';
    // Continues also when the dream could not be shown.
    let bOver = false;
    const goOn = () => {
      if (!bOver) next();
      bOver = true;
    };
    game.mgrDirector.openDialog(view, { fOnFinished: goOn, fOnDialogClose: goOn });
  }

  private doSure(): void {
    const place = this.chosen!;
    this.dreamFirst(() => {
      const wakeAt = { name: cfg.get_live_type_db(place.type)?.wayPoint ?? '', offsetY: 0 };
      this.leave();
      mgrNight.staysAt = place.type;
      game.mgrPlayerState.bedTonight = place.type;
      const woken = (chatId?: number | string) => this.context.fOnFinished?.(chatId, wakeAt);
      const sleep = () => place.sleep(woken, this.bIsThere);
      if (place.bRoom) sleep();
      else mgrNight.sayLastWord(sleep);
    });
  }
  private goToPark(): void {
    this.leave();
    mgrNight.sleepInPark(() => this.context.fOnFinished?.(undefined, PARK));
  }
  private leave(): void {
    this.left = true;
    this.closeDialog(true);
  }
}
