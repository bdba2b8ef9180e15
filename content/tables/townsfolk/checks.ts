import { checks } from '#content/checks';

export default checks({ pedestrain_db: { spineId: 'spine_db', 'throwGarbageItems[].0': 'item_template_db' } });
