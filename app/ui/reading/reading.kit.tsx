/*
 * Shows the reading components side by side with sample content, chosen for their variants and for
 * texts that strain the layout. The samples stand alone, apart from the `SubHead` chips, which
 * share one piece of state so that pressing one turns the other off.
 */
import { useState } from 'react';
import { Beach, Gratitude } from '../../icons/selfCare';
import { Sample } from '../../kit/Sample';
import { BoldText, DefaultText } from '../text';
import { COLORS, SPACE } from '../theme';
import { ArticleBox } from './ArticleBox';
import { CircleIcons } from './CircleIcons';
import { Collapsiable } from './Collapsiable';
import { FoldingText } from './FoldingText';
import { Heading } from './Heading';
import { ImgText } from './ImgText';
import { SubHead } from './SubHead';

/**
 * One bundled picture serves the `ImgText` and `ArticleBox` samples; `FoldingText` accepts just an
 * object with a `uri`, so its sample names a path.
 */
const picture = require('../../images/activities.png');
/**
 * `as const` keeps "row" and "wrap" as literal types. Widened to `string`, they would not fit a
 * style.
 */
const row = { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.md } as const;
/**
 * `ImgText` and `ArticleBox` require a handler, and the samples have nowhere to lead.
 */
const press = () => {};

/**
 * The variants show rules of the components: `lang` replaces the issue "Stress", 90 minutes read
 * "1 Hrs" while 7 read "7 Min", and the tiles have no screen, so they open nothing. `Collapsiable`
 * gets exactly two children each time, its head and its body.
 */
export function ReadingKit() {
  // Holds a keyword in lower case, as the chips compare it with `word.toLowerCase()`. "Tips" is
  // therefore on at first; starting with "Tips" itself would leave both chips off.
  const [selected, select] = useState('tips');
  return (
    <>
      <Sample name="CircleIcons; a long name" style={row}>
        <CircleIcons title="Gratitude" item={{ Icon: Gratitude, color: '#77CFC1' }} />
        <CircleIcons
          title="Visualisation of a beach in the evening"
          item={{ Icon: Beach, color: COLORS.blueLight }}
        />
      </Sample>
      <Sample name="ImgText" style={row}>
        <ImgText issue="Self Care" img={picture} width={110} height={110} onPress={press} />
        <ImgText
          issue="Stress"
          lang="Belastung am Arbeitsplatz"
          img={picture}
          width={110}
          height={110}
          onPress={press}
        />
      </Sample>
      <Sample name="ArticleBox: minutes, hours">
        <ArticleBox
          image={picture}
          articleTitle="What anger wants to tell you"
          duration={7}
          title="Anger"
          onPress={press}
        />
        <ArticleBox
          image={picture}
          articleTitle="A title that is much too long for the room that it has beside its picture, even on a large phone"
          duration={90}
          title="Couples and families"
          onPress={press}
        />
      </Sample>
      <Sample name="SubHead" style={{ flexDirection: 'row' }}>
        {['Articles', 'Tips'].map((word) => (
          <SubHead
            key={word}
            selected={selected}
            item={{ keyword: word.toLowerCase(), word }}
            handleTypeChange={() => select(word.toLowerCase())}
          />
        ))}
      </Sample>
      <Sample name="Heading, FoldingText: with a picture, without">
        <Heading text="Tips" />
        <FoldingText
          title="Breathe out"
          para="For longer than you breathe in."
          img={{ uri: '/static/images/step-breath.png' }}
        />
        <FoldingText title="What if I cannot?" para="Then begin with a sigh." />
      </Sample>
      <Sample name="Collapsiable: closed, open">
        {[false, true].map((open) => (
          <Collapsiable key={String(open)} open={open}>
            <BoldText>Breathe out</BoldText>
            <DefaultText>For longer than you breathe in.</DefaultText>
          </Collapsiable>
        ))}
      </Sample>
    </>
  );
}
