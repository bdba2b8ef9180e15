import { compress, decompress } from './record/compress';
import * as data from './tools/data';
import * as geometry from './tools/geometry';
import * as http from './tools/http';
import * as nodes from './tools/nodes';
import * as random from './tools/random';
import * as texts from './tools/texts';
import { registerTouchHandler, unregisterTouchHandler } from './touchHandler';

/** Small functions that many features need, under one name. */
export const Tools = {
  ...random,
  ...data,
  ...texts,
  ...geometry,
  ...nodes,
  ...http,
  registerTouchHandler,
  unregisterTouchHandler,
  compress,
  decompress,
  /** The normal distribution that was used last, for the developers' plot. */
  get _normalSamples() {
    return random.normal.samples;
  },
} as const;
