import type { Bound } from '@/kit/piece';
import { DialogBase, type DialogContext } from './DialogBase';
import { SceneBase } from './SceneBase';
import { ViewBase } from './ViewBase';

/** The class of each view by its name; `npm run assets` lists them. */
export interface Views {}
export type ViewName = keyof Views;
/** The context that a view needs when it opens. */
export type Given<Name extends ViewName> = Views[Name]['context'];
/** The context as an argument, which can be left out if the view needs nothing. */
export type Told<Name extends ViewName> =
  object extends Given<Name> ? [context?: Given<Name>, large?: boolean] : [context: Given<Name>, large?: boolean];

type Fields<P> = Bound<P>;

/** The base of a view whose fields come from its prefab: `class vShopItem extends view<typeof prefab, { itemId: number }>() { … }`. */
export const view = <P, C extends object = object>() => ViewBase as unknown as new (context?: C) => ViewBase<C> & Fields<P>;

/** The base of a dialog whose fields come from its prefab. */
export const dialog = <P, C extends object = object>() =>
  DialogBase as unknown as (new (context?: C & DialogContext) => DialogBase<C> & Fields<P>) & { readonly kind: 'dialog' };

/**
 * Makes a dialog the base class of others, each with a prefab of its own. `export const boardGame = <P, C extends object>() => dialogOn<BoardGame<C>,
 * P, C>(BoardGame)`.
 * @piece screens
 */
export const dialogOn = <D, P, C extends object = object>(base: unknown) =>
  base as (abstract new (context?: C & DialogContext) => D & Fields<P> & { readonly context: C & DialogContext }) & { readonly kind: 'dialog' };

/** The base of a scene whose fields come from its prefab. */
export const scene = <P, C extends object = object>() =>
  SceneBase as unknown as (new (context?: C) => SceneBase<C> & Fields<P>) & { readonly kind: 'scene' };
