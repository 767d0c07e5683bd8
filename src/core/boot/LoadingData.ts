import { Data, watched } from '../mvc/Data';
import { only } from '../util/only';

/** The progress of the group that is loading. */
export class LoadingData extends Data {
  static getInstance(): LoadingData {
    return only(LoadingData);
  }

  protected override outlives(): boolean {
    return true;
  }

  /** Rises with every step of a load. */
  @watched update = 0;
  /** From 0 to 1. */
  progress = 0;
}
