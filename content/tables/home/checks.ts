/*
 * Checks the furniture ids: each row wants its own id, but only a row with a shelf also gives it.
 */
import { checks } from '#content/checks';

export default checks({
  furniture_db: { gives: ({ id, shelf }) => (shelf ? [id] : []), wants: ['id'] },
});
