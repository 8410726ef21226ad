/**
 * The texts for a request that saves something and got no proper answer. Each names the page that
 * lists the record, in the words of the menu, which are the same in every portal that has the page.
 * All are long enough for a dialog, which stays until the user closes it.
 */
export const whereToLook = {
  /** Tracking opens with the tab of the land registry, which lacks the other kinds. */
  applications: 'app_where_to_look_ts_1',
  /** Lists an appraiser's new application at once. Tracking shows only the paid ones at first. */
  appraiserApplications: 'app_where_to_look_ts_2',
  /** Tracking shows the cancelled ones only on request, an appraiser's among the unpaid. */
  cancelledApplications: 'app_where_to_look_ts_22',
  withdrawals: 'app_where_to_look_ts_21',
  /** Taken off the user's list only, which shows finished applications on request. */
  removedApplications: 'app_where_to_look_ts_23',
  applicationDocuments: 'app_where_to_look_ts_3',
  documentOrders: 'app_where_to_look_ts_4',
  appointments: 'app_where_to_look_ts_5',
  authoritiesGiven: 'app_where_to_look_ts_6',
  cancelledAuthority: 'app_where_to_look_ts_7',
  /** An agent sees an authority only after the owner has approved it, so the owner must say. */
  authorityAskedFor: 'app_where_to_look_ts_8',
  /** A rejection leaves no record. Only the request is gone. */
  rejectedRequest: 'app_where_to_look_ts_9',
  bars: 'app_where_to_look_ts_10',
  seizures: 'app_where_to_look_ts_11',
  declarations: 'app_where_to_look_ts_12',
  valuationRequests: 'app_where_to_look_ts_13',
  callersValuationRequests: 'app_where_to_look_ts_24',
  valuationForms: 'app_where_to_look_ts_14',
  institutionUsers: 'app_where_to_look_ts_15',
  projects: 'app_where_to_look_ts_16',
  messages: 'app_where_to_look_ts_25',
  newAccount: 'app_where_to_look_ts_17',
  profile: 'app_where_to_look_ts_18',
  password: 'app_where_to_look_ts_19',
  forgottenPassword: 'app_where_to_look_ts_20',
} as const;
