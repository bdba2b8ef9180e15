import type { Node } from '@/engine/node';

declare const bound: unique symbol;

/** A piece of a screen. B lists the names inside it with their kinds, only for the compiler. */
export interface Piece<B = {}> {
  build(): Node;
  readonly [bound]?: B;
}

// biome-ignore lint/suspicious/noExplicitAny: any piece will do, its names are read from its type
export type AnyPiece = Piece<any>;
export type Pieces = readonly AnyPiece[];

/** The names of all pieces of a list. */
export type All<P extends Pieces> = P extends readonly [Piece<infer B>, ...infer Rest extends Pieces] ? B & All<Rest> : {};

/** The fields that a prefab gives to its view. */
export type Bound<P> = P extends Piece<infer B> ? { -readonly [K in keyof B]: B[K] } : never;

export const piece = <B = {}>(build: () => Node): Piece<B> => ({ build });
