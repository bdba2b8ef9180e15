/*
 * Reports entries that share a name.
 */
import { checks } from '#content/checks';

export default checks({
  phone_qiandu_db: {
    // Comparing ids keeps an entry from matching itself.
    rule: ({ id, name }, content) =>
      content.rows('phone_qiandu_db').some((row) => row.id !== id && row.name === name) && `two entries are called ${name}`,
  },
});
