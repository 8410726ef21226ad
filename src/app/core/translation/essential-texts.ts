import { MissingTranslationHandler, MissingTranslationHandlerParams } from '@ngx-translate/core';

/** The texts that must show even when the dictionary fails to load. The dictionary overrides them. */
const essential: Record<string, string> = {
  app_api_interceptor_ts_1: 'İnternet bağlantısı yok. Bağlantınızı denetleyip yeniden deneyin.',
  app_api_interceptor_ts_2:
    'Sunucuya ulaşılamadı. Bağlantınızı denetleyip biraz sonra yeniden deneyin.',
  app_api_interceptor_ts_3:
    'Sunucu zamanında yanıt vermedi. İsteğiniz yine de ulaşmış olabilir; yinelemeden önce sonucuna bakın.',
  app_api_interceptor_ts_4: 'Bu işlem için yetkiniz yok.',
  app_api_interceptor_ts_5: 'Sunucu isteğinizi yerine getiremedi. Biraz sonra yeniden deneyin.',
  app_api_interceptor_ts_6: 'Oturumunuz sona erdi. Yeniden giriş yapın.',
  app_indicator_html_1: 'Yükleniyor',
  app_message_service_ts_1: 'Tamam',
  app_message_service_ts_5: 'Hata',
};

/** A key that the dictionary lacks is shown as it stands: texts of the server pass as keys too. */
export class EssentialTexts implements MissingTranslationHandler {
  handle({ key }: MissingTranslationHandlerParams): string {
    return essential[key] ?? key;
  }
}
