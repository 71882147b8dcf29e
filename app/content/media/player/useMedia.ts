import { useQuery } from '@tanstack/react-query';
import { HOUR } from '../../../core/dates/dates';
import { changeCached } from '../../../core/http/changeCached';
import { queryClient } from '../../../core/http/queryClient';
import { useChange } from '../../../ui/useChange';
import { fetchData, fetchMediaUrl, type MediaDetail, type MediaVersion, mediaKeys } from '../api';
import { useLanguage } from '../queries';

/** In the preferred language; where that is missing in English, or in any that there is. */
export const versionOf = ({ media_versions, preferred_language_code }: MediaDetail) =>
  [preferred_language_code, 'en']
    .map((code) => media_versions.find(({ language_code }) => language_code === code))
    .find(Boolean) ?? media_versions[0];

/** A medium, and the address that plays it in the language that the user hears it in. */
export function useMedia(id: number) {
  const language = useLanguage();
  const detailKey = mediaKeys.media(id, language);
  const detail = useQuery({
    queryKey: detailKey,
    queryFn: () => fetchData(id),
    staleTime: Number.POSITIVE_INFINITY,
  });
  const version = detail.data && versionOf(detail.data);
  const addressOf = (wanted: MediaVersion | undefined) => ({
    queryKey: mediaKeys.address(id, wanted?.language_code ?? '', language),
    queryFn: () => fetchMediaUrl(wanted?.path),
    staleTime: 12 * HOUR,
  });
  const address = useQuery({ ...addressOf(version), enabled: detail.data !== undefined });

  /** Without an address of its own a language is not taken, and the one before stays. */
  const choice = useChange({
    mutationFn: (wanted: MediaVersion) => queryClient.fetchQuery(addressOf(wanted)),
    onSuccess: (_, { language_code }) => {
      void changeCached<MediaDetail>(
        { queryKey: detailKey },
        (media) => media && { ...media, preferred_language_code: language_code },
        'ended',
      );
    },
  });
  /** An address holds for some hours only. */
  const renewal = useChange({
    mutationFn: () => queryClient.fetchQuery({ ...addressOf(version), staleTime: 0 }),
  });
  return { detail, version, address, choice, renewal };
}
