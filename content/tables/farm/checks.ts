import { checks } from '#content/checks';

export default checks({
  farm_news_db: {
    rule: ({ title, seasonId, bDefault }, content) =>
      (title.length > 20 && `a headline has two lines of ten signs: ${title}`) ||
      (bDefault &&
        content.rows('farm_news_db').some((row) => row.bDefault && row.seasonId === seasonId && row.title !== title) &&
        'a season has one usual story'),
  },
  farm_news_comment_db: {
    newsId: 'farm_news_db',
    rule: ({ comment }) => comment.length > 40 && `a comment is longer than 40 signs: ${comment}`,
  },
});
