import type { Api } from '../api.ts';
import { html } from '../sites/html.ts';
import { page, titleOf } from '../sites/page.ts';

/** The partner's health services. They know who comes by a cookie that the app brings along. */
export function partnerSite(api: Api): void {
  api.open('GET /sites/partner/:path*', ({ params, cookies }) =>
    page(
      {
        name: 'Vereder',
        accent: '#2954a1',
        picture: 'fitness',
        title: titleOf(params.path, 'Health services'),
        lead: cookies.auth_token ? 'Your plan pays for this.' : 'We do not know you yet.',
      },
      html`<section>
<a href="/lab-tests">Lab tests</a>
<a href="/pharmacy">Pharmacy</a>
<a href="tel:112">Call us</a>
</section>`,
    ),
  );
}
