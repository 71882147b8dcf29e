/*
 * Offers the versions of a medium by the name of their language in a panel. Choosing the current
 * one just closes the panel; any other goes to onSelect, and closing is then left to the owner.
 */
import { OptionPicker } from '../../../ui/selects/OptionPicker';
import { SearchPanel } from '../../../ui/selects/SearchPanel';
import type { MediaVersion } from '../api';

interface Props {
  visible: boolean;
  onClose: () => void;
  media_versions: MediaVersion[];
  /**
   * Compared by reference, so it has to be the very object from media_versions, not a copy.
   */
  selected: MediaVersion | undefined;
  onSelect: (version: MediaVersion) => void;
}

/** The languages in which the medium can be heard. */
export const MediaLanguagePicker = ({
  visible,
  onClose,
  media_versions,
  selected,
  onSelect,
}: Props) => (
  <SearchPanel visible={visible} onClose={onClose}>
    <OptionPicker
      title="Select Language"
      options={media_versions}
      chosen={selected}
      labelOf={(version) => version.language_name}
      onChoose={(version) => (version === selected ? onClose() : onSelect(version))}
    />
  </SearchPanel>
);
