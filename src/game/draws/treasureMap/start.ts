import { getInstance, makeView } from '../../../core/registry.ts';
import { addWay } from '../../bag/pack/ways.ts';

/** The `skipId` by which the tips of maps and of their materials lead to the pop-up that makes maps. */
const COMPOSE_MAP = 4207;
addWay(COMPOSE_MAP, () => getInstance('ViewControl').addSmallPanel(makeView('TreasureMapSynthesisUI')));
