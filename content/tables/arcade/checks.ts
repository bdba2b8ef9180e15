/*
 * Lists item 6503 as given out by code, not by a table.
 */
import { checks } from '#content/checks';

export default checks({
  inCode: { gives: [6503] },
});
