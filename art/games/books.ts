/*
 * Draws an open book as one picture, from the cover up through the page edges, the two pages, the
 * shadow in the fold and the bookmark. Everything is laid out around the fold at x 400, the left
 * page being the mirror image of the right; only the right one is ruled.
 */
import { dark, line, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';

/**
 * Painted twice, darkened to 450 and plain to 444, so the cover shows a lower edge of 6.
 */
const cover = '#8a5a3c';
const paper = '#fff8e6';

/** An open book. The fold is in the middle, on every page. */
const open = drawn(
  800,
  462,
  rect(0, 10, 800, 452, C.shade, 22, 'opacity=".3"') +
    rect(0, 0, 800, 450, dark(cover, 0.2), 20) +
    rect(0, 0, 800, 444, cover, 20) +
    [0, 1, 2].map((i) => rect(14 + i * 4, 16 + i * 2, 772 - i * 8, 412, i % 2 ? '#efe2c4' : '#f8edd2', 12)).join('') +
    path('M26 20H386Q400 20 400 34V424Q396 412 380 412H26Z', paper) +
    path('M774 20H414Q400 20 400 34V424Q404 412 420 412H774Z', paper) +
    // Shadow where both pages bend towards the middle.
    '<linearGradient id="fold"><stop offset="0" stop-color="#3b2a6b" stop-opacity="0"/><stop offset=".5" stop-color="#3b2a6b" stop-opacity=".2"/><stop offset="1" stop-color="#3b2a6b" stop-opacity="0"/></linearGradient>' +
    rect(330, 24, 140, 386, 'url(#fold)') +
    [0, 1, 2, 3, 4, 5, 6].map((i) => line(`M440 ${152 + i * 34}H744`, '#e6d6b4', 2)).join('') +
    path('M640 0H668V86L654 72L640 86Z', C.tomato),
  [0, 0, 0, 12],
);

/** Books, as `game/books/<name>`. */
export default { open } satisfies Record<string, Drawing>;
