import { rows } from '@/cfg';

/** What tasks ask for is told to them again and again. */
export default rows('item_constantly_commit_db', 'common', [{ id: 10056 }]);
