/**
 * Holds thirteen short articles by number and builds from one of them the post that the app shows.
 * An article has only a title, a picture and a lead of its own; pcosPost puts picture and lead in
 * front of a text that all of them share. Title and content each go out wrapped in an object under
 * rendered. The texts are inserted as they stand, so they have to be written as HTML already.
 */
interface Post {
  title: string;
  /** Of the uploaded pictures. */
  picture: string;
  /**
   * Goes unescaped into a paragraph. Quotation marks are therefore written as character
   * references, and a bare angle bracket would be taken for the start of a tag.
   */
  lead: string;
}

/** The therapy site's articles on PCOS, which its app names by number. */
const POSTS: Record<number, Post> = {
  317613: {
    title: 'Guide to PCOS',
    picture: 'pcos-guide',
    lead: 'Your cycle does what it wants, your skin too, and nobody has told you why? Start here: what happens in your body, whom to ask, and what you can do today.',
  },
  317616: {
    title: 'PCOS made Simple',
    picture: 'pcos-simple',
    lead: 'Each month some follicles begin to grow, and one of them releases an egg. With PCOS many begin and none finishes. All the rest follows from that.',
  },
  317619: {
    title: 'What is PCOS?',
    picture: 'pcos-what',
    lead: 'One woman in ten has polycystic ovary syndrome, and most of them wait for years until somebody gives it its name.',
  },
  317622: {
    title: 'Tips for PCOS',
    picture: 'pcos-tips',
    lead: 'No pill takes PCOS away, but small habits change a lot. These are the ones that women tell us they have kept.',
  },
  317625: {
    title: 'Types of PCOS &#8211; and How to Know Which One You Have',
    picture: 'pcos-types',
    lead: 'Insulin, the pill, inflammation or stress: what stands behind your PCOS decides what helps.',
  },
  317628: {
    title: 'Healthy Living with PCOS: 5 Lifestyle Strategies',
    picture: 'pcos-lifestyle',
    lead: 'Eat so that your blood sugar stays calm, move, sleep, breathe, and do not do it alone.',
  },
  317631: {
    title: 'How PCOS Affects Your Daily Life ?',
    picture: 'pcos-daily-life',
    lead: 'Tired at ten in the morning, hungry at eleven, and the trousers from last year: how it shows at work, at home and among friends.',
  },
  317634: {
    title: '5 Myths About Polycystic Ovary Syndrome (PCOS)',
    picture: 'pcos-myths',
    lead: '&#8220;You cannot have children.&#8221; &#8220;Just lose weight.&#8221; We have heard them all, and asked doctors what is true.',
  },
  317637: {
    title: 'My Life with PCOS: A Personal Story',
    picture: 'story-own-life',
    lead: 'I was nineteen when my periods stopped, and twenty-six when I learned why.',
  },
  317640: {
    title: 'Celebrities with PCOS: How They Manage?',
    picture: 'story-on-stage',
    lead: 'On stage everything shines. Behind it some go home to the same questions as you.',
  },
  317643: {
    title: 'Living with PCOS: My story',
    picture: 'story-every-day',
    lead: 'I stopped fighting my body on a Tuesday. It was not a plan; I was just tired of it.',
  },
  317646: {
    title: 'I Lost 30 Pounds &amp; Overcame PCOS To Have My Baby',
    picture: 'story-family',
    lead: 'Two years, one notebook and a doctor who listened: how we became three.',
  },
  317649: {
    title: 'The Diet That Cured My PCOS&#8212;and Ended My Battle with Infertility',
    picture: 'calm-evening',
    lead: 'Cured is a large word, and my doctor does not like it. But my cycle is back, and I know what I owe to my kitchen.',
  },
};

/**
 * Follows the lead in every article, so a change here shows in all thirteen, the personal stories
 * included. It has to make sense after any lead, and must close the tags that it opens, because
 * nothing comes after it.
 */
const BODY = `
<h2>What helps most women</h2>
<ul><li>Half an hour of movement on most days.</li><li>Whole grains, beans and vegetables, with some protein.</li><li>Seven hours of sleep, at the same time.</li></ul>
<h2>When to see a doctor</h2>
<p>If your period stays away for three months, if you want to have a child, or if your mood is low for more than two weeks. Take a list of your cycles along: it saves a visit.</p>
<p><small>This article does not take the place of a doctor.</small></p>`;

/**
 * For 317616 the picture pcos-simple becomes /static/uploads/pcos-simple.png, followed by the lead
 * and the shared text. The ending is added here, so the table names pictures without it. The
 * address has no host, so it is up to whoever shows the content to resolve it against the right
 * one.
 */
export function pcosPost(id: number) {
  // A number that is not in the table gives undefined, and the && below hands that on instead of
  // reading a title from it. The caller has to deal with the missing post.
  const post = POSTS[id];
  return (
    post && {
      id,
      title: { rendered: post.title },
      content: {
        rendered: `<figure><img src="/static/uploads/${post.picture}.png" alt=""></figure><p>${post.lead}</p>${BODY}`,
      },
    }
  );
}
