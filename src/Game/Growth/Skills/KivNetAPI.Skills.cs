namespace Game;

// Skills and training.
public static partial class KivNetAPI
{
    public static void GetSkillMileageReward(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/skillMileage/reward", new Form(), handler, success, error);

    public static void ChangeSkill(Component? handler, int playerId, int no, int ticketNo, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/roster/{playerId}/skills/{no}", new() { { "ticketNo", ticketNo } }, handler, success, error);

    public static void GetSkillChangeInfo(Component? handler, int playerId, int no, SuccessCallback? success) =>
        Get($"/roster/{playerId}/skills/{no}", handler, success);

    public static void GetAvailableSkills(Component? handler, int playerId, int slotNo, SuccessCallback? success, ErrorCallback? error = null) =>
        Get($"/roster/{playerId}/skills/{slotNo}/select", handler, success, error);

    public static void SelectSkill(Component? handler, int playerId, int slotNo, string skillCode,
        SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/roster/{playerId}/skills/{slotNo}/select", new() { { "skillCode", skillCode } }, handler, success, error);

    public static void ExchangeSkillSlot(Component? handler, int playerId, int no, int targetNo,
        SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/roster/{playerId}/skills/{no}/exchange", new() { { "targetNo", targetNo } }, handler, success, error);

    public static void BuySkillSlot(Component? handler, int playerId, int no, bool useTicket,
        SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/roster/{playerId}/skillSlots/{no}", new() { { "useTicket", useTicket } }, handler, success, error);

    public static void getInstructInfo(Component? handler, SuccessCallback? success) => Get("/instruct", handler, success);

    public static void startInstruct(Component? handler, int slotNo, int playerId, bool useTicket,
        SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/instruct/slots/{slotNo}/start", new() { { "playerId", playerId }, { "useTicket", useTicket } }, handler, success, error);

    public static void finishInstruct(Component? handler, int slotNo, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/instruct/slots/{slotNo}/finish", handler, success, error);

    public static void extendInstructSlot(Component? handler, int slotNo, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/instruct/slots/{slotNo}/extend", handler, success, error);

    public static void resetInstruct(Component? handler, int playerId, bool useTicket, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/instruct/players/{playerId}/reset", new() { { "useTicket", useTicket } }, handler, success, error);

    public static void specialResetInstruct(Component? handler, int playerId, bool useTicket,
        SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/instruct/players/{playerId}/specialReset", new() { { "useTicket", useTicket } }, handler, success, error);

    public static void retryInstruct(Component? handler, int slotNo, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/instruct/slots/{slotNo}/retry", handler, success, error);

    public static void resultInstruct(Component? handler, int slotNo, int ticketNo, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/instruct/slots/{slotNo}/result", new() { { "ticketNo", ticketNo } }, handler, success, error);
}
