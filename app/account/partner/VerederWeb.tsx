import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { partnerSite } from '../../core/config/servers';
import { DAY } from '../../core/dates/dates';
import { useParams } from '../../core/navigation/useParams';
import { cookies } from '../../core/platform/web/cookies';
import { isPage } from '../../core/platform/web/webBridge';
import { LoadingFullScreen } from '../../ui/loaders';
import { PageUnderBar } from '../../ui/web/PageUnderBar';

/** The partner's pages know who comes by this cookie, which their sub-domains receive, too. */
const introduce = (auth_token: string) =>
  cookies.set(`${partnerSite}/`, {
    name: 'auth_token',
    value: auth_token,
    domain: `.${new URL(partnerSite).hostname}`,
    path: '/',
    expires: new Date(Date.now() + DAY),
    secure: true,
  });

/** A page of the partner's health services. */
export function VerederWeb() {
  const { url, auth_token } = useParams<'VerederWeb'>();
  const [introduced, setIntroduced] = useState<string>();
  useEffect(() => {
    const open = () => setIntroduced(auth_token);
    // Without the cookie the page opens all the same.
    introduce(auth_token).then(open, open);
  }, [auth_token]);

  if (introduced !== auth_token) {
    return (
      <View style={styles.waiting}>
        <LoadingFullScreen />
      </View>
    );
  }
  return <PageUnderBar url={url} mayLoad={isPage} />;
}

const styles = StyleSheet.create({
  waiting: { flex: 1, backgroundColor: 'white' },
});
