/*
 * Gives the offerings their place in the city with its red dot, connects the service to its two
 * pushes, and names the award that retrieval shows.
 */
import { getInstance, makeView } from '../../../core/registry.ts';
import { takePush } from '../../../login/loginPushes.ts';
import { leadTo } from '../../city/places.ts';
import { offerRetrieval, retrievalKind } from '../../task/retrieval/kinds.ts';

const service = () => getInstance('GoldOfferingService');

leadTo(
  'offering',
  () => getInstance('ViewControl').addSmallPanel(makeView('GoldOfferingUi')),
  () => service().getRed(),
);
takePush(1000262, 'GoldOfferingService');
// Brings the reset of the counts.
takePush(1000350, 'GoldOfferingService', 'recvScoketMsg');
offerRetrieval(retrievalKind.offering, () => service().getInfoByType(1)?.award ?? '');
