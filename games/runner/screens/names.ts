/** The names of the screens; each is its own text. */
export enum PUiPanel_Name {
  Panel_MainMenu = 'Panel_MainMenu',
  Panel_SpeedUpView = 'Panel_SpeedUpView',
  Panel_Matching = 'Panel_Matching',
  Panel_Countdown = 'Panel_Countdown',
  Panel_Gameplay = 'Panel_Gameplay',
  Panel_Settlement = 'Panel_Settlement',
  Panel_Store = 'Panel_Store',
  /** Result of a classic race. */
  Panel_End_mode1 = 'Panel_End_mode1',
  /** Result of a daily race. */
  Panel_End_mode2 = 'Panel_End_mode2',
  Panel_Juhe = 'Panel_Juhe',
  Panel_sdk = 'Panel_sdk',
  Panel_Kaiping = 'Panel_Kaiping',
  Panel_WXchaping = 'Panel_WXchaping',
  Panel_duihuan = 'Panel_duihuan',
  Panel_zhanshi = 'Panel_zhanshi',
  Panel_set = 'Panel_set',
}
