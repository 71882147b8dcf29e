/*
 * Draws samples of the three headers in the variants that the sample names tell, without state or
 * handlers. The same long title goes into both title bars and one compact header, so their
 * handling of too little room can be compared.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Sample } from '../kit/Sample';
import { CompactHeader } from './CompactHeader';
import { DefaultHeader } from './DefaultHeader';
import { TitleBar } from './TitleBar';
import { ToolButton } from './ToolButton';
import { BoldText } from './text';
import { COLORS } from './theme';

/**
 * Given to each sample, so that no padding of this style stands between its edge and the header.
 */
const bare = { padding: 0 };
/**
 * In the second `TitleBar` it also has to share the row with a button.
 */
const longTitle = 'A title that is much too long for one line of a phone';

export function HeaderKit() {
  return (
    <>
      <Sample name="TitleBar: alone and with something to do" style={bare}>
        <TitleBar title={longTitle} />
        <TitleBar title={longTitle}>
          <ToolButton label="Search">
            <Ionicons name="search" size={24} color="black" />
          </ToolButton>
        </TitleBar>
      </Sample>
      <Sample name="DefaultHeader: with a title of its own, and without" style={bare}>
        <DefaultHeader style={{ borderBottomWidth: 1 }}>
          <BoldText size={18}>Appointments</BoldText>
        </DefaultHeader>
        <DefaultHeader />
      </Sample>
      <Sample name="CompactHeader: on dark, and on white" style={bare}>
        <CompactHeader iconColor="white" bgColor={COLORS.blueDark}>
          <BoldText size={16} color="white">
            Custom meal
          </BoldText>
        </CompactHeader>
        <CompactHeader>
          <BoldText size={16}>{longTitle}</BoldText>
        </CompactHeader>
      </Sample>
    </>
  );
}
