/*
 * Declares which invest columns must point to rows of which table, where `[]` stands for each
 * element of a list, and adds one rule about default strategies.
 */
import { checks } from '#content/checks';

export default checks({
  investment_base_config_db: { unlockedStoryId: 'story_db', cancelGiveStoryId: 'story_db' },
  industry_new_db: {
    industryId: 'investment_industry_db',
    'strategyIds[]': 'investment_strategy_db',
    // With choices 1 and 2, a default of 3 yields the message, while a default of 2 yields false
    // and passes.
    rule: ({ strategyIds, defaultStrategyId }) => !strategyIds.includes(defaultStrategyId) && 'does by itself what nobody can choose',
  },
  alms_range_db: { storyId: 'story_db' },
  investment_industry_db: { gives: ['contractId'] },
});
