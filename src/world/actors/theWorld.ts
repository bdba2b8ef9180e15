import type { Point } from '@/engine/geometry';
import type { Database } from '@/world/behaviour/Database';
import type { Actor } from './Actor';
import type { EffectLifeTime, EffectType } from './EffectLifeTime';

export interface BubbleOptions {
  /** When the words are over. */
  onEnd?(): void;
  offsetX?: number;
  offsetY?: number;
  seconds?: number;
  /** Takes the place of what he is saying. Without it a speaker is not interrupted. */
  bUpdate?: boolean;
  /** A picture of what he holds out, over his words. */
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
  /** take, clean, or an animal's need: `icon/title-<kind>` is drawn. Without one it is a talk, and tells whether there is a task in it. */
  kind?: string;
  /** Where the label says what the player does, his large button says it too, with this icon. */
  deed?: string;
  /** Whether doors go first, also those farther away: unless told, they do before people who move about. */
  bYields?: boolean;
  bGoesAlong?: boolean;
  place?: TitlePlace;
  onClick(): void;
}

/** A person whom the town knows by that name, on the map or in a room. */
export interface Speaker {
  readonly interactiveName: string;
  readonly uuid: number;
  readonly database?: Database | null;
  /** What he has to tell of his own, in place of what the town knows of him. `bUsual`: only what he always says. `bAlone`: nothing else is offered. */
  tells?(bUsual: boolean, offers: number): { storyId: number; bAlone: boolean } | null;
}

/** How those on the map speak and are spoken to. The people of the town bring it; without it everybody is silent. */
export interface Talk {
  /**
   * Shows a name and what can be done there while the player is near; hides it again when he is not. With a `title` the words, the kind and the
   * deed are the caller's.
   */
  showNpcTitle(actor: Actor, title?: SpecialTitle): void;
  hideNpcTitle(actor: Actor): void;
  /** Somebody says his word and offers what he has. */
  startInteractive(somebody: Speaker): void;
  showBubble(actor: Actor, text: string, style: string, options: BubbleOptions): void;
  hideNpcBubble(actor: Actor): void;
  /** Whether words hang there that are meant for the player, and no small talk. */
  isTelling(): boolean;
  /** The actor whose words or sign are read at that place. */
  speakerAt(point: Point): Actor | undefined;
  /** Who stood there a moment ago, with his name over him: a player looks, and taps when he has walked on. */
  wasAt(point: Point): Actor | undefined;
  /** Whether a task has something to do with him. */
  isWanted(actor: Actor): boolean;
}

/** What an actor asks of the world in which it lives. */
export interface World extends Talk {
  readonly bGameMode: boolean;
  /** The player's own figure; nobody where one builds. */
  readonly role: (Actor & { readonly isWalking: boolean; readonly pace: number }) | null;
  /** Whether something closes the way there for a time. */
  isBlocked(point: Point): boolean;
  /** Leads a way round what closes it, where it can be walked round. */
  wayRound(path: readonly Point[]): readonly Point[];
  /** Attaches or detaches the actor's picture, after everybody had his turn. */
  handleRes(actor: Actor): void;
  /** A small animation for a time; its place may move. */
  addEffect(type: EffectType, id: string, seconds: number, position: Readonly<Point>, zIndex?: number): EffectLifeTime;
  /** Calls later, in the world's own time: never while it stands still. */
  after(seconds: number, call: () => void): void;
}

/** The world that is played now; nothing while no map is open. The controller sets it. */
export const theWorld: { current: World | null } = { current: null };
