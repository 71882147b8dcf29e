import Ionicons from '@expo/vector-icons/Ionicons';
import { Sample } from '../kit/Sample';
import { CompactHeader } from './CompactHeader';
import { DefaultHeader } from './DefaultHeader';
import { TitleBar } from './TitleBar';
import { ToolButton } from './ToolButton';
import { BoldText } from './text';
import { COLORS } from './theme';

const bare = { padding: 0 };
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
      <Sample name="DefaultHeader: large chevron" style={bare}>
        <DefaultHeader>
          <BoldText size={18} color="white">
            Appointments
          </BoldText>
        </DefaultHeader>
      </Sample>
      <Sample name="DefaultHeader: white, with a border and a long title" style={bare}>
        <DefaultHeader style={{ borderBottomWidth: 1 }}>
          <BoldText size={18} numberOfLines={1}>
            {longTitle}
          </BoldText>
        </DefaultHeader>
      </Sample>
      <Sample name="DefaultHeader: without a title" style={bare}>
        <DefaultHeader bgColor={COLORS.screenBg} />
      </Sample>
      <Sample name="CompactHeader: compact back arrow" style={bare}>
        <CompactHeader>
          <BoldText size={16} color="white">
            Custom meal
          </BoldText>
        </CompactHeader>
      </Sample>
      <Sample name="CompactHeader: compact, white" style={bare}>
        <CompactHeader childStyle={{ paddingRight: 16 }}>
          <BoldText size={16} numberOfLines={1}>
            {longTitle}
          </BoldText>
        </CompactHeader>
        <CompactHeader>
          <BoldText size={20}>{longTitle}</BoldText>
        </CompactHeader>
      </Sample>
    </>
  );
}
