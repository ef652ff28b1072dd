import { popup } from '../../../kit/index.ts';
import { compoundPlate } from '../../../shared/machineCompound.ts';

/** A part that a machine wears becomes a better one. */
export default popup({ title: '部件升级', w: 704 }, [compoundPlate({ w: 632 })]);
