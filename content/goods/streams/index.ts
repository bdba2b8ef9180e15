import { dazhuang } from './dazhuang';
import { dengdeng } from './dengdeng';
import { mumu } from './mumu';
import { shiliu } from './shiliu';
import { type StreamRows, streamOf } from './stream';
import { tiejiang } from './tiejiang';

/** The five anchors of 阿绫's agency, in the order of the app. */
export const anchors = [dazhuang, shiliu, mumu, tiejiang, dengdeng] as const;
const streams = anchors.map(streamOf);

export const rowsOf = <K extends Exclude<keyof StreamRows, 'anchor'>>(what: K): StreamRows[K] =>
  streams.flatMap((one) => one[what] as object[]) as StreamRows[K];
export const anchorRows = streams.map(({ anchor }) => anchor);
