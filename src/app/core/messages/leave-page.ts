import { Question } from './confirm-dialog.component';

/** Asked before something typed is lost. */
export const leavePage: Question = {
  title: 'app_arayuz_panel_ts_7',
  body: 'app_arayuz_panel_ts_8',
  confirm: 'app_arayuz_panel_ts_9',
};
