const written = encodeURIComponent;

/** The pages of other networks on which the user posts a link. */
export const shareTo = {
  facebook: (link: string) => `https://www.facebook.com/sharer/sharer.php?u=${written(link)}`,
  linkedIn: (link: string) =>
    `https://www.linkedin.com/sharing/share-offsite/?url=${written(link)}`,
  twitter: (link: string, text = '') =>
    `https://twitter.com/intent/tweet?url=${written(link)}${text && `&text=${written(text)}`}`,
};
