/*
 * Ties the relics and the exclusive artifacts to the rest of the game as a side effect of being
 * imported; it exports nothing. Pushes, tabs, ways, task counts and power shares go through
 * registration functions, while red dots and slots are set directly on shared hero objects. Both
 * kinds of artifact join the hero side in the same three places: power, red dot and slot.
 */
import { MsgCMD } from '../../core/events.ts';
import { getInstance, makeView } from '../../core/registry.ts';
import { takePush } from '../../login/loginPushes.ts';
import { offerTabs } from '../../ui/offers.ts';
import { addWay } from '../bag/pack/ways.ts';
import { leadTo } from '../city/places.ts';
import { TaskDataMsg } from '../common/conditions.ts';
import { sharePower } from '../hero/power/shares.ts';
import { heroRedDots } from '../hero/redDots.ts';
import { heroSlots } from '../hero/screen/slots.ts';
import { summonKind } from '../recruit/summon/kinds.ts';
import { readTaskState } from '../task/feed.ts';
import { exclusiveEvents, isExclusiveOpen } from './exclusive/ExclusiveArtifactService.ts';
import { exclusiveLook, exclusiveShare, openRelicOf, relicLook, relicShare } from './onHero.ts';
import { TO_RELIC_SUMMON } from './tables.ts';

/**
 * Looked up at each call, and here only from inside callbacks, so loading this module needs
 * neither instance.
 */
const relics = () => getInstance('ArtifactService');
const views = () => getInstance('ViewControl');

takePush(1000257, 'ArtifactService');
takePush(1100257, 'ArtifactService', 'newRelicsCall');
takePush(1000313, 'ArtifactDebrisService');

offerTabs(
  'relics',
  { control: 'ArtifactViewControl', btn: 'Artifact/relic_tab1' },
  { control: 'ArtifactLvControl', btn: 'Artifact/relic_tab2' },
  { control: 'ArtifactStarControl', btn: 'Artifact/relic_tab3' },
  { control: 'ArtifactClassControl', btn: 'Artifact/relic_tab4' },
);
leadTo(
  'relics',
  () => views().addPanel('ArtifactViewControl'),
  () => relics().allRedPoint(),
);
addWay(TO_RELIC_SUMMON, () => views().addPanel('RecruitMountControl', summonKind.relic));
// Counted afresh at each call, so no tally has to be kept: with five relics of which two are worn,
// the result is 2.
readTaskState(TaskDataMsg.SHENGWU_NUM, () => relics().infoArr.filter((it) => it.getIsDress()).length);

sharePower('relic', relicShare);
heroRedDots.relic = (hero) => relics().getRedPoint(hero.heroId);
heroSlots.artifact = {
  events: [MsgCMD.ARTIFACT_DRESS_MSG, MsgCMD.ARTIFACT_REMOVE_MSG, MsgCMD.ARTIFACT_GET_MSG],
  lookOf: relicLook,
  open: openRelicOf,
};

sharePower('exclusiveArtifact', exclusiveShare);
heroRedDots.exclusiveArtifact = (hero) => getInstance('ExclusiveArtifactService').redHandler(hero.heroId);
heroSlots.exclusive = {
  events: exclusiveEvents,
  lookOf: exclusiveLook,
  open: (hero) => views().addSmallPanel(makeView('ExclusiveArtifact', hero)),
  // Unlike open, this asks isExclusiveOpen first and adds no panel when the answer is false.
  build(hero) {
    if (isExclusiveOpen(true)) views().addSmallPanel(makeView('ExclusiveArtifactBuild', hero));
  },
};
