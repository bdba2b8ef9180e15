/*
 * Declares two item ids as given by code, so that the checks count them beside those in tables.
 */
import { checks } from '#content/checks';

export default checks({
  inCode: { gives: [9006, 10002727] },
});
