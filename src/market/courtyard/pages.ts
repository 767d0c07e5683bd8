/** The views of the courtyard's window. */
export enum YardPage {
  map,
  building,
  overview,
}
