import type { Point } from '@/engine/geometry';
import type { Database } from '@/world/behaviour/Database';
import type { Actor } from './Actor';
import type { EffectLifeTime, EffectType } from './EffectLifeTime';

export interface BubbleOptions {
  /** Called when the words are over. */
  onEnd?(): void;
  offsetX?: number;
  offsetY?: number;
  seconds?: number;
  /** Whether the words replace what the actor is saying. Otherwise the actor isn't interrupted. */
  bUpdate?: boolean;
  /** Picture of something that the actor holds out, above the words. */
  shows?: string;
}

export interface TitlePlace {
  interactiveDisX: number;
  interactiveDisY: number;
  titleOffsetX: number;
  titleOffsetY: number;
  effX?: number;
  effY?: number;
}
export interface SpecialTitle {
  label: string;
  /**
   * What the player does, such as take or clean, drawn as `icon/title-<kind>`. Without a kind the title is for a talk, and shows whether there is a
   * task in it.
   */
  kind?: string;
  /** Icon for the large button. With it the button shows the label, too, because it says what the player does. */
  deed?: string;
  /**
   * Whether doors come before this title on the large button, also doors farther away. By default they do for things to pick up and for people who
   * move about.
   */
  bYields?: boolean;
  bGoesAlong?: boolean;
  place?: TitlePlace;
  onClick(): void;
}

/** A person with whom the player can talk, on the map or in a room. */
export interface Speaker {
  readonly interactiveName: string;
  readonly uuid: number;
  readonly database?: Database | null;
  /** Returns the person's own story, in place of the town's tables. `bUsual`: only the usual words. `bAlone`: nothing else is offered. */
  tells?(bUsual: boolean, offers: number): { storyId: number; bAlone: boolean } | null;
}

/** How actors speak and are spoken to. The feature `townsfolk` implements this; without it everybody is silent. */
export interface Talk {
  /** Shows name and options of an actor while the player is near, and hides them afterwards. With `title`, words, kind and icon are the caller's. */
  showNpcTitle(actor: Actor, title?: SpecialTitle): void;
  hideNpcTitle(actor: Actor): void;
  /** Lets a person speak and offer their options. */
  startInteractive(somebody: Speaker): void;
  showBubble(actor: Actor, text: string, style: string, options: BubbleOptions): void;
  hideNpcBubble(actor: Actor): void;
  /** Whether words are shown that are meant for the player, and not small talk. */
  isTelling(): boolean;
  /** Returns the actor whose words or sign are at this place. */
  speakerAt(point: Point): Actor | undefined;
  /** Returns the actor whose name was shown at this point a moment ago: people walk on before the player has tapped them. */
  wasAt(point: Point): Actor | undefined;
  /** Whether a task needs this actor. */
  isWanted(actor: Actor): boolean;
}

/** The part of the world that actors need. */
export interface World extends Talk {
  readonly bGameMode: boolean;
  /** The player's figure; null in a scene where the player builds. */
  readonly role: (Actor & { readonly isWalking: boolean; readonly pace: number }) | null;
  /** Whether something closes the way at this point for a time. */
  isBlocked(point: Point): boolean;
  /** Returns the path, led round temporary barriers if that is possible. */
  wayRound(path: readonly Point[]): readonly Point[];
  /** Attaches or detaches the actor's picture, after all turns of the frame. */
  handleRes(actor: Actor): void;
  /** Shows a small animation for a time; its place may move. */
  addEffect(type: EffectType, id: string, seconds: number, position: Readonly<Point>, zIndex?: number): EffectLifeTime;
  /** Calls a function later, in the world's own time: never while the world stands still. */
  after(seconds: number, call: () => void): void;
}

/** The world that is played now; null while no map is open. The controller sets it. */
export const theWorld: { current: World | null } = { current: null };
