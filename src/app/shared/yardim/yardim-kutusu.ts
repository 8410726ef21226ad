/** Names the help text of a screen: bound to the two inputs of `app-yardim`. */
export interface YardimKutusu {
  portal: string;
  icerikKod: string;
}
