import { type Load, loadAhead, whenLoaded } from './load';

let others: Load<unknown> = () => true;

/** Sets how to load the features of the game. The login does without them. */
export function expectFeatures(load: Load<unknown>): void {
  others = load;
}

/** Starts loading the features of the game before anybody waits for them. */
export function fetchFeatures(): void {
  loadAhead(others);
}

/** Runs `then` once all features are loaded. */
export function whenComplete(then: () => void, failed?: () => void): void {
  whenLoaded(others, then, failed);
}
