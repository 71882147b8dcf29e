import { useMagicLink } from '../../core/links/magicLink';
import { typedUseSelector } from '../../core/store';
import type { CoverRule } from '../editions/planCover';
import { PlanCard } from './PlanCard';

export interface PlanOfferProps {
  head: string;
  sub: string;
  images: string[];
  /** Where the web app sells it. */
  path: string;
  service: number;
  covers: CoverRule;
  /** For a home that opens other pages by the same one: while that goes on, nothing else is opened. */
  magicLink?: ReturnType<typeof useMagicLink>;
}

/** An offer to buy a plan, while the user's orders do not cover the service. */
export function PlanOffer({
  head,
  sub,
  images,
  path,
  service,
  covers,
  magicLink: shared,
}: PlanOfferProps) {
  const isCovered = typedUseSelector((state) => covers(state.subs, service));
  const own = useMagicLink();
  const magicLink = shared ?? own;
  if (isCovered) return null;
  return (
    <PlanCard
      head={head}
      sub={sub}
      images={images}
      isloading={magicLink.isPending}
      onClick={() => magicLink.mutate(path)}
    />
  );
}
