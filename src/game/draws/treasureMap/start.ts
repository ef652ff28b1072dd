import { getInstance, makeView } from '../../../core/registry.ts';
import { addWay } from '../../bag/pack/ways.ts';

/** From the materials of a map, and where maps come from. */
const COMPOSE_MAP = 4207;
addWay(COMPOSE_MAP, () => getInstance('ViewControl').addSmallPanel(makeView('TreasureMapSynthesisUI')));
