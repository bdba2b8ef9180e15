import type { Node } from '@/engine/node';

declare const bound: unique symbol;

/**
 * A part of a screen, such as a button or a column of buttons. `build` makes its node.
 * `B` lists the fields that the part gives to its view, with their types. Only the compiler uses it.
 */
export interface Piece<B = {}> {
  build(): Node;
  readonly [bound]?: B;
}

// biome-ignore lint/suspicious/noExplicitAny: any piece will do, its names are read from its type
export type AnyPiece = Piece<any>;
export type Pieces = readonly AnyPiece[];

/** The fields of all pieces in a list, as one type. */
export type All<P extends Pieces> = P extends readonly [Piece<infer B>, ...infer Rest extends Pieces] ? B & All<Rest> : {};

/** The fields that a prefab gives to its view. */
export type Bound<P> = P extends Piece<infer B> ? { -readonly [K in keyof B]: B[K] } : never;

export const piece = <B = {}>(build: () => Node): Piece<B> => ({ build });
